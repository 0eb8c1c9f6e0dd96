namespace Grimlet.Game;

/// <summary>The camp's achievement chains.</summary>
public sealed class CampAchievement : Table<int, CampAchievementItem>;

/// <summary>One chain.</summary>
public sealed class CampAchievementItem : TableRecord
{
    public int id { get; init; }

    /// <summary>The CampTasks kind whose rows are its steps.</summary>
    public int type { get; init; }
}
