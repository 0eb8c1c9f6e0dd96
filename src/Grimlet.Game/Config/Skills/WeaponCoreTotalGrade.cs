namespace Grimlet.Game;

/// <summary>Bonuses by the summed levels of a group of cores.</summary>
public sealed class WeaponCoreTotalGrade : Table<int, WeaponCoreTotalGradeItem>;

/// <summary>One group's bonus.</summary>
public sealed class WeaponCoreTotalGradeItem : TableRecord
{
    public int id { get; init; }
    public string icon { get; init; } = "";
    public int des { get; init; }
    public string effectType { get; init; } = "";

    /// <summary>Thresholds of the summed level.</summary>
    public int[] gradeRequire { get; init; } = [];

    /// <summary>What each threshold adds.</summary>
    public double[] gradeParam { get; init; } = [];
}
