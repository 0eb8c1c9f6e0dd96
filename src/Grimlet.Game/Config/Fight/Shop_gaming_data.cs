namespace Grimlet.Game;

/// <summary>The offers of the in-fight shop.</summary>
public sealed class Shop_gaming_data : Table<int, Shop_gaming_dataItem>;

/// <summary>One offer.</summary>
public sealed class Shop_gaming_dataItem : TableRecord
{
    public int id { get; init; }

    /// <summary>1 heal, 2 buff, 3 turret, 4 pet, 5 vehicle, 6 weapon.</summary>
    public int SkillType { get; init; }

    /// <summary>Name of the buff, turret, pet, vehicle or weapon.</summary>
    public string skillId { get; init; } = "";

    public string skillIcon { get; init; } = "";
    public int skillName { get; init; }

    /// <summary>The effect's values.</summary>
    public float[] incVal { get; init; } = [];

    public int skillDec { get; init; }

    /// <summary>Duration in seconds.</summary>
    public int keepTime { get; init; }

    /// <summary>Item id and amount; an amount below 1 is free.</summary>
    public int[] buffCost { get; init; } = [];
}
