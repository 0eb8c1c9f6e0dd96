namespace Grimlet.Game;

/// <summary>The buffs offered before a fight, numbered from 1 without gaps.</summary>
public sealed class FightBuff : Table<int, FightBuffItem>;

/// <summary>One pre-fight buff.</summary>
public sealed class FightBuffItem : TableRecord
{
    public int id { get; init; }
    public string fightBuff { get; init; } = "";

    /// <summary>The hero buff granted.</summary>
    public int BuffType { get; init; }

    /// <summary>Up to three values for the buff.</summary>
    public float[] fightBuffValue { get; init; } = [];

    /// <summary>Tip id of the title.</summary>
    public int fightBuffTips { get; init; }

    /// <summary>Tip id of the description.</summary>
    public int fightBuffDesc { get; init; }

    public string fightBuffIcon { get; init; } = "";

    /// <summary>Group 1 or 2; an offer holds at most one of group 2.</summary>
    public int fightBuffType { get; init; }
}
