namespace Grimlet.Game;

/// <summary>Achievements, daily, login, activity and season-pass quests.</summary>
public sealed class Quest : Table<int, QuestItem>;

/// <summary>One quest.</summary>
public sealed class QuestItem : TableRecord
{
    public int quest_id { get; init; }

    /// <summary>1 achievement, 2 daily, 3 seven-day login, 4 level detail, 5 season pass; others belong to activities.</summary>
    public int type { get; init; }

    public int title { get; init; }

    /// <summary>Tip id of the description, filled with the target.</summary>
    public int desc { get; init; }

    /// <summary>The goal: condition type, parameters, target.</summary>
    public float[] condition { get; init; } = [];

    /// <summary>Pairs of item id and count; the first is the featured reward.</summary>
    public float[] award { get; init; } = [];

    public int pre_id { get; init; }

    /// <summary>The next quest of the chain; 0 for the last.</summary>
    public int post_id { get; init; }

    /// <summary>The first quest of the chain; 0 outside any chain.</summary>
    public int root_id { get; init; }

    public int open { get; init; }
    public string awardIcon { get; init; } = "";

    /// <summary>Sprite shown once the reward is taken.</summary>
    public string awardOpen { get; init; } = "";
}
