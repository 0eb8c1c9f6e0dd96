/*
 * Subscribes to one fight message per kind of event and applies each message to the matching
 * entries of Records. Most kinds count TriggerTimes down to 0, while KeepLive counts it up and
 * sets it to 0 when the goal is met, so a completed record ends at 0 either way. Each kind has its
 * own Subscriptions, which lets one be silenced while the others go on.
 */
namespace Grimlet.Game;

/// <summary>
/// Counts the events of a fight against a list of records.
/// Once a record is complete, its kind of event is no longer heard.
/// </summary>
public sealed class FightGamePlay
{
    private readonly Dictionary<GamePlayType, Subscriptions> m_Listeners = [];

    public List<GamePlayData> Records { get; } = [];

    public void RegisterListener()
    {
        // Listen replaces the dictionary entries, so the old subscriptions must be cleared first
        // or events would count twice.
        UnRegisterListener();
        Listen(GamePlayType.ActiveProps).Add(MsgIds.ActiveProp, id => Count(GamePlayType.ActiveProps, id));
        Listen(GamePlayType.TriggerCollider).Add(MsgIds.TriggerCollider, (id, _) => Count(GamePlayType.TriggerCollider, id));
        Listen(GamePlayType.KillAppointMonster).Add(MsgIds.MonsterDead, (_, id, _) => Count(GamePlayType.KillAppointMonster, id));
        Listen(GamePlayType.KillAppointWave).Add(MsgIds.WaveEnded, (_, id) => Count(GamePlayType.KillAppointWave, id));
        Listen(GamePlayType.KeepLive).Add(MsgIds.TimeCoolDown, CountSecond);
    }

    public void UnRegisterListener()
    {
        foreach (var listener in m_Listeners.Values)
            listener.Clear();
    }

    public void Destroy() => UnRegisterListener();

    private Subscriptions Listen(GamePlayType type) => m_Listeners[type] = new Subscriptions();

    private void Count(GamePlayType type, int id)
    {
        foreach (var record in Records)
        {
            if (record.GamePlayType == type && record.TriggerId == id && --record.TriggerTimes == 0)
                m_Listeners[type].Clear();
        }
    }

    private void CountSecond(int second)
    {
        foreach (var record in Records.Where(record => record.GamePlayType == GamePlayType.KeepLive))
        {
            // The first tick counts as one second: starting at 5 stores 4, and a goal of 30 is met
            // at 34, as 34 - 4 = 30.
            if (record.RecorcTime < 0)
                record.RecorcTime = second - 1;
            record.TriggerTimes = second - record.RecorcTime;
            record.IngoreAnim = true;
            if (record.TriggerTimes != record.OriTriggerTimes)
                continue;

            record.TriggerTimes = 0;
            m_Listeners[GamePlayType.KeepLive].Clear();
        }
    }
}
