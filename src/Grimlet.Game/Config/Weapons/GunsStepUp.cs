namespace Grimlet.Game;

/// <summary>The quality steps of main weapons.</summary>
public sealed class GunsStepUp : Table<int, GunsStepUpItem>;

/// <summary>One quality.</summary>
public sealed class GunsStepUpItem : TableRecord
{
    /// <summary>The quality plus 1.</summary>
    public int step { get; init; }

    public string color { get; init; } = "";
    public int nameID { get; init; }
    public float atkParam { get; init; }

    /// <summary>The level at which the weapon must step up.</summary>
    public int maxLevel { get; init; }

    /// <summary>Pairs of item id and amount.</summary>
    public int[] stepUpCost { get; init; } = [];
}
