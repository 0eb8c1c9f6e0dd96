namespace Grimlet.Game;

/// <summary>The camp's resource drops by player level.</summary>
public sealed class CampResDrop_params : Table<int, CampResDrop_paramsItem>;

/// <summary>The drop factors of one player level.</summary>
public sealed class CampResDrop_paramsItem : TableRecord
{
    public int level { get; init; }

    /// <summary>Factor on what a video or a cherry gives.</summary>
    public double adDropTimesParam { get; init; }

    public double taskDropTimes { get; init; }

    /// <summary>Factor on what activities and repairs drop.</summary>
    public double bhvrDropTimes { get; init; }

    /// <summary>Pairs of item id and weight in 10000.</summary>
    public int[] fallGroup { get; init; } = [];

    public int[] taskNeedNumTimes { get; init; } = [];
}
