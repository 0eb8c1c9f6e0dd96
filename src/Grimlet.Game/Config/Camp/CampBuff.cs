namespace Grimlet.Game;

/// <summary>The camp buffs that carry into fights; "buff_atkNpc" comes first.</summary>
public sealed class CampBuff : Table<int, CampBuffItem>;

/// <summary>One camp buff.</summary>
public sealed class CampBuffItem : TableRecord
{
    public int show_index { get; init; }

    /// <summary>Its name, and its column in CampBuff_data.</summary>
    public string id { get; init; } = "";

    public int name { get; init; }

    /// <summary>Tip filled with the current and the next value.</summary>
    public int desc { get; init; }

    /// <summary>Tip filled with the first value.</summary>
    public int desc_nolearn { get; init; }

    /// <summary>Tip filled with the value at the highest level.</summary>
    public int max_desc { get; init; }

    public string icon { get; init; } = "";

    /// <summary>Hearts that learn it; 0 starts it at level 1.</summary>
    public int unlockCost { get; init; }

    /// <summary>The camp level that it needs.</summary>
    public int campLevel { get; init; }

    /// <summary>Its value while locked.</summary>
    public int initValue { get; init; }

    /// <summary>1: values are fractions, shown times 100.</summary>
    public int denominator { get; init; }
}
