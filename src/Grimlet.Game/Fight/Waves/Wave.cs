/*
 * Runs a wave from its table row to its end. The constructor chooses the monsters, fixes the
 * totals and subscribes to the trigger; StartIf then starts the spawning once, at once or after a
 * delay. Deaths come back through RemoveMonster, and when m_MonsterCount falls below 1, EndIfEmpty
 * broadcasts WaveEnded and has m_WaveMgr remove the wave. That broadcast can in turn trigger waves
 * that wait for this one's id.
 */
namespace Grimlet.Game;

/// <summary>One group of monsters: it waits for its trigger, spawns them in batches, counts them off and reports its end.</summary>
public sealed partial class Wave
{
    private const int NoTimer = -100;

    private readonly List<Monster> m_Monsters = [];
    private readonly List<DelayMonster> m_DelayMonsters = [];
    private readonly Subscriptions m_Trigger = new();
    private readonly WaveMgr m_WaveMgr;
    private readonly PassItem m_PassData;
    private readonly WaveItem m_WaveData;
    private readonly Node m_MainPlayer;
    private readonly int m_Guid;
    private readonly int m_RealTotalMonsterCount;
    private readonly int m_TotalGold;

    /// <summary>Those still to die: the chosen ones, and split-off children once they exist.</summary>
    private int m_MonsterCount;

    /// <summary>Those still to die, with the children that are yet to split off.</summary>
    private int m_RealCountCount;

    /// <summary>
    /// Shared by the time trigger, the start delay and the batch timer. They follow one another, so
    /// one id is enough for StopTimer.
    /// </summary>
    private int m_TimeId = NoTimer;
    /// <summary>
    /// Set once and never reset, so a wave can't start twice.
    /// </summary>
    private bool m_StartWave;
    private bool m_PauseTaskModeTrigger;

    public Wave(int waveId, WaveMgr waveMgr, PassItem passData, Node player, int guid)
    {
        m_WaveData = Tables.WaveData[waveId];
        m_WaveMgr = waveMgr;
        m_PassData = passData;
        m_MainPlayer = player;
        m_Guid = guid;
        // The default ring; FindSpawnNodes replaces it if the first node name asks for the
        // in-camera one.
        m_RoundRoleBornNodes = FightScene.Current.GetOutCameraBornNodes();

        GenerateCreateInfo();
        // The counts need the finished list. Three monsters of kind 2008 give 3 here and 12 in the
        // real count, as each stands for itself and three children.
        m_MonsterCount = m_CreateInfo.Count;
        m_RealCountCount = m_RealTotalMonsterCount = m_CreateInfo.Sum(FissionCfg.CountOf);
        m_TotalGold = m_CreateInfo.Sum(FissionCfg.GoldOf);
        // Comes last, because from here on StartIf can run, and it relies on the chosen list and
        // the counts.
        AwaitTrigger();
    }

    private TimerMgr Timers => m_WaveMgr.GetTimerMgr();

    /// <summary>The monsters that have appeared and still live.</summary>
    public List<Monster> GetMonsters() => m_Monsters;

    /// <summary>Those whom a ring on the ground announces.</summary>
    public List<DelayMonster> GetDelayMonsters() => m_DelayMonsters;

    /// <summary>
    /// Searches by kind, not by guid, and returns the first match among those that have appeared;
    /// announced ones are not found.
    /// </summary>
    public Monster? GetMonserById(int monsterKind)
    {
        foreach (var monster in m_Monsters)
        {
            if (monster.GetMonsterId() == monsterKind)
                return monster;
        }
        return null;
    }

    public int GetWaveId() => m_WaveData.id;

    public int Guid() => m_Guid;

    public PassItem GetPassData() => m_PassData;

    public int GetRealTotalMonsterCount() => m_RealTotalMonsterCount;

    public int GetRealMonsterCount() => m_RealCountCount;

    public int GetMonsterGold() => m_TotalGold;

    /// <summary>
    /// A table value of 0 or less counts as 1. With HpParam 1.5 and a boss factor of 2 a boss gets
    /// 3.
    /// </summary>
    public double GetHpParam(int monsterType) => (m_WaveData.HpParam > 0 ? m_WaveData.HpParam : 1) * m_WaveMgr.GetHpParam(monsterType);

    public double GetHpParam(Monster.MonsterType monsterType) => GetHpParam((int)monsterType);

    public float GetWaveSpeedParam() => m_WaveData.SpeedParam;

    public float GetDeadTime(Animator? animator, MonsterItem monsterItem) => m_WaveMgr.GetDeadTime(animator, monsterItem.path);

    public void CacheDamage(WeaponBulletId weaponBulletId, double damage) => m_WaveMgr.CacheDamage(weaponBulletId, damage);

    public void SetPauseTaskModeTrigger(bool paused) => m_PauseTaskModeTrigger = paused;

    /// <summary>Counts a dying monster off; with <paramref name="ignoreBroadcast"/> it is no kill.</summary>
    public void RemoveMonster(Monster monster, bool ignoreBroadcast)
    {
        m_Monsters.Remove(monster);
        m_MonsterCount--;
        // Takes off the monster alone; children yet to split off stay in this count. Both counts
        // drop before MonsterDead goes out, so its listeners read the new numbers.
        m_RealCountCount--;
        m_WaveMgr.RemoveMonster();
        if (!ignoreBroadcast)
        {
            m_WaveMgr.RecordKillMonster(monster.GetMonsterId());
            Events.Broadcast(MsgIds.MonsterDead, monster.GetGuid(), monster.GetMonsterId(), monster);
        }
        // Runs without a kill as well, so a monster that is merely removed can still end the wave.
        EndIfEmpty();
    }

    /// <summary>Stops the wave. While it has monsters it refuses, unless forced.</summary>
    public bool Destroy(bool force)
    {
        // A refusal comes before anything is touched, so the trigger and the timer keep running.
        if (!force && m_Monsters.Count + m_DelayMonsters.Count > 0)
        {
            Log.Error($" 创建怪物数量 与删除的 不匹配 wave id {m_WaveData.id}");
            return false;
        }

        m_Trigger.Clear();
        StopTimer();
        // The copy keeps the loop valid if DestroySelf changes either list.
        foreach (var monster in m_Monsters.Concat(m_DelayMonsters.Select(held => held.monster)).ToList())
            monster.DestroySelf();
        m_Monsters.Clear();
        m_DelayMonsters.Clear();
        return true;
    }

    private void AwaitTrigger()
    {
        // What this number means depends on the trigger: seconds, a wave id, a zone or a task
        // index. If it is missing it is 0.
        int argument = m_WaveData.trigMode.ElementAtOrDefault(1);
        switch ((TriggerType)m_WaveData.trigMode.FirstOrDefault())
        {
            case TriggerType.TriggerByTime:
                m_TimeId = Timers.After(argument, () => StartIf(true));
                break;
            case TriggerType.TriggerByWaveEnd:
                // Compares the wave's table id, not its guid, so any wave with that id will do.
                m_Trigger.Add(MsgIds.WaveEnded, (_, waveId) => StartIf(waveId == argument));
                break;
            case TriggerType.TriggerByActiveProps:
                // The rest of the row is pairs: [3, 7, 2, 9, 1] waits until prop 7 has been
                // activated twice and prop 9 once.
                var props = new PropTally(m_WaveData.trigMode.AsSpan(1));
                m_Trigger.Add(MsgIds.ActiveProp, propId => StartIf(props.CountOff(propId)));
                break;
            case TriggerType.TriggerByCollider:
                m_Trigger.Add(MsgIds.TriggerCollider, (triggerId, _) => StartIf(triggerId == argument));
                break;
            case TriggerType.TriggerByTaskModeBegin:
                // An event that arrives during the pause is lost, not kept for later. The
                // countdown trigger below ignores the pause.
                m_Trigger.Add(MsgIds.TaskModeBegin, index => StartIf(index == argument && !m_PauseTaskModeTrigger));
                break;
            case TriggerType.TriggerByTaskModeEnd:
                m_Trigger.Add(MsgIds.TaskModeEnd, index => StartIf(index == argument && !m_PauseTaskModeTrigger));
                break;
            case TriggerType.TriggerByTaskModeCountDown:
                m_Trigger.Add(MsgIds.TaskModeCountDown, index => StartIf(index == argument));
                break;
        }
    }

    private void StartIf(bool triggered)
    {
        // The subscriptions last until StartSpawning, so a trigger may fire again during the
        // delay; m_StartWave stops it.
        if (!triggered || m_StartWave || FightScene.Current.Ended)
            return;

        m_StartWave = true;
        // Has to look before spawning starts, since that empties m_CreateInfo. The warning thus
        // comes ahead of delayTime.
        BossWarning.ShowIfDue(m_WaveData.warning, m_CreateInfo.Exists(monster => monster.fury > 0));
        if (m_WaveData.delayTime > 0f)
            m_TimeId = Timers.After(m_WaveData.delayTime, StartSpawning);
        else
            StartSpawning();
    }

    private void EndIfEmpty()
    {
        // The count includes monsters not yet spawned, so killing a whole batch early does not end
        // the wave.
        if (m_MonsterCount >= 1)
            return;

        Events.Broadcast(MsgIds.WaveEnded, m_Guid, m_WaveData.id);
        m_WaveMgr.RemoveWave(m_Guid);
    }

    private void StopTimer()
    {
        Timers.RemoveTimer(m_TimeId);
        // Forgets the old id, so that a later call can't remove a timer by it.
        m_TimeId = NoTimer;
    }
}
