namespace Grimlet.Game;

/// <summary>The groups of three weapon cores.</summary>
public sealed class WeaponCoreGroup : Table<int, WeaponCoreGroupItem>;

/// <summary>One group.</summary>
public sealed class WeaponCoreGroupItem : TableRecord
{
    public int id { get; init; }

    /// <summary>1 common, otherwise exclusive.</summary>
    public int type { get; init; }

    public int ranklevel { get; init; }
    public int growCore { get; init; }
    public int abilityCore { get; init; }
    public int skillCore { get; init; }

    /// <summary>The group's bonus, a WeaponCoreTotalGrade row; -1 for none.</summary>
    public int totalGrade { get; init; }
}
