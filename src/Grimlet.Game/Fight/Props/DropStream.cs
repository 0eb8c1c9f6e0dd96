namespace Grimlet.Game;

/// <summary>A number of drops of one kind that a pass still owes, put down at even intervals of fight time or left by monsters.</summary>
public sealed class DropStream
{
    private const float RetryTime = 1;
    private const int PercentPerPlannedDrop = 5;

    private int m_Remaining;
    private int m_MonsterShare = 1;

    /// <summary>Owes this many drops, which marked monsters may leave.</summary>
    public void Plan(int count) => m_Remaining = count;

    /// <summary>Owes drops that only monsters leave: the more there are, the likelier each monster is to leave one.</summary>
    public void PlanForMonsters(int count) => m_Remaining = m_MonsterShare = count;

    /// <summary>Starts the timed drops. When <paramref name="place"/> finds no spot it is tried again a second later.</summary>
    public void Run(float firstDelay, float interval, Func<bool> place) => FightScene.Current.GetTimerMgr().After(firstDelay, () =>
    {
        if (!place())
            Run(RetryTime, interval, place);
        else if (--m_Remaining >= 1)
            Run(interval, interval, place);
    });

    /// <summary>Whether a marked monster leaves one of the drops, which is then no longer owed.</summary>
    public bool TryTakeForMonster()
    {
        if (m_MonsterShare <= 0 || Rng.Range(0, 101) > m_MonsterShare * PercentPerPlannedDrop || m_Remaining <= 0)
            return false;

        m_Remaining--;
        return true;
    }
}
