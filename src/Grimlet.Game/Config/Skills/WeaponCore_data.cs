namespace Grimlet.Game;

/// <summary>The levels of the weapon cores.</summary>
public sealed class WeaponCore_data : Table<int, WeaponCore_dataItem>;

/// <summary>One level of one core.</summary>
public sealed class WeaponCore_dataItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Pairs of item id and amount that reach this level.</summary>
    public int[] cost { get; init; } = [];

    /// <summary>The effect while equipped.</summary>
    public string effectType1 { get; init; } = "";

    public int des1 { get; init; }
    public double[] gradeParam1 { get; init; } = [];

    /// <summary>The effect of owning it.</summary>
    public string effectType2 { get; init; } = "";

    public int des2 { get; init; }
    public double[] gradeParam2 { get; init; } = [];

    /// <summary>Power score, for sorting and automatic equipping.</summary>
    public int score { get; init; }

    /// <summary>1 marks a key level.</summary>
    public int importantLv { get; init; }

    /// <summary>Tip that announces the next key level.</summary>
    public int tipsId { get; init; }
}
