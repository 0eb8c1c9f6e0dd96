namespace Grimlet.Game;

/// <summary>A fight's spawner: it owns the waves and their timers, and every monster is created and counted off through it.</summary>
public sealed partial class WaveMgr
{
    /// <summary>The wave of the treasure monster, which comes on top of a pass's own waves.</summary>
    public const int SpecialWaveId = 888888;

    public const int SpecialEnemyId = 3004;

    private const int MaxStartCacheCount = 30;
    private const int OnFootStepBudget = 10;
    private const int VehicleStepBudget = 1000;
    private const float SpeedUpPeriod = 0.5f;

    private readonly OrderedDictionary<int, Wave> m_Wave = [];
    private readonly TimerMgr m_TimerMgr = new();
    private readonly DynamicCalMst m_DynamicCalMonsterCountMgr;

    /// <summary>How many of each kind to make ahead of time. It exists only while the pass's own waves are built.</summary>
    private Dictionary<int, int>? m_InitCacheMonster = [];

    private FightScene m_Scene = null!;
    private Node m_MainPlayer = null!;
    private PassItem m_PassData = null!;
    private Random m_Random = null!;
    private int m_PassMode;
    private int m_GuidRef;
    private int m_WaveCount;
    private int m_WaveStartCount;
    private int m_SpecialGuid = -1;
    private int m_FrameCreateCount;
    private bool m_StartCreateMonster;
    private bool m_Has3004;
    private float m_SpeedUpTime = SpeedUpPeriod;

    public WaveMgr() => m_DynamicCalMonsterCountMgr = new DynamicCalMst(this);

    /// <summary>The cap on live monsters.</summary>
    public int MaxCreateCount { get; set; }

    /// <summary>The monsters that have been created and not yet counted off.</summary>
    public int CurCreateMonsterCount { get; private set; }

    public LiveMonsters Monsters => new(m_Wave);

    public void Init(PassItem passData, Node player, int passMode)
    {
        m_Scene = FightScene.Current;
        m_PassData = passData;
        m_MainPlayer = player;
        m_PassMode = passMode;
        m_Random = new Random(m_Scene.GetWaveRandomSeed());
        ResetFremeCreateCount();

        foreach (int waveId in passData.waveID)
            CreateWaveById(waveId);

        Precreate(SpecialEnemyId, 1);
        foreach (var (kind, count) in m_InitCacheMonster!)
            Precreate(kind, count);
        m_InitCacheMonster = null;
    }

    public void Update(float dt)
    {
        FetchStrays();
        ResetFremeCreateCount();
        StepTimers(dt);

        // What counts is whether the machine keeps up, however fast the fight is set to run.
        if (m_StartCreateMonster && dt > 0f)
            m_DynamicCalMonsterCountMgr.Update(Time.Delta);
    }

    public void Destroy()
    {
        m_TimerMgr.Destroy();
        foreach (var wave in m_Wave.Values.ToList())
            wave.Destroy(force: true);
        m_Wave.Clear();
    }

    /// <summary>A monster, or none at the cap unless it is forced.</summary>
    public Monster? CreateMonster(MonsterItem monsterItem, bool forceCreate)
    {
        if (CurCreateMonsterCount >= MaxCreateCount && !forceCreate)
            return null;

        CurCreateMonsterCount++;
        m_StartCreateMonster |= monsterItem.tag != SpecialEnemyId;
        return m_Scene.GetPlayerMgr().CreateMonster(monsterItem);
    }

    /// <summary>As <see cref="CreateMonster"/> for one that had to wait: only so many of those come in one step.</summary>
    public Monster? CreateMonsterFromCacheInfo(MonsterItem monsterItem, bool forceCreate)
    {
        var monster = m_FrameCreateCount < 1 ? null : CreateMonster(monsterItem, forceCreate);
        if (monster is not null)
            m_FrameCreateCount--;
        return monster;
    }

    public void RemoveMonster()
    {
        if (--CurCreateMonsterCount < 0)
            Log.Error("========= error erro erro ============");
    }

    /// <summary>The next draw of this fight's own generator, below <paramref name="max"/>.</summary>
    public int Range(int min, int max) => m_Random.Next(min, max);

    public bool IsCacheMonster(int monsterKind) => m_InitCacheMonster?.ContainsKey(monsterKind) ?? false;

    public void CacheMonster(int monsterKind, int count) =>
        m_InitCacheMonster?[monsterKind] = Math.Min(m_InitCacheMonster.GetValueOrDefault(monsterKind) + count, MaxStartCacheCount);

    public TimerMgr GetTimerMgr() => m_TimerMgr;

    public int GetNewGuid() => ++m_GuidRef;

    public void ResetFremeCreateCount() => m_FrameCreateCount = m_Scene.IsNormalHandlePass() ? OnFootStepBudget : VehicleStepBudget;

    public void CreateWaveById(int waveId)
    {
        AddWave(waveId);
        m_WaveCount = m_Wave.Count;
    }

    public void WaveStart() => Events.Broadcast(MsgIds.WaveStart, ++m_WaveStartCount, m_WaveCount);

    public void RemoveWave(int guid)
    {
        if (guid == m_SpecialGuid)
            m_SpecialGuid = -1;
        if (m_Wave.TryGetValue(guid, out var wave) && wave.Destroy(force: false))
            m_Wave.Remove(guid);
        if (m_Wave.Count == 0)
            Events.Broadcast(MsgIds.AllWaveEnded);
    }

    /// <summary>The waves that have not ended, by guid, oldest first.</summary>
    public OrderedDictionary<int, Wave> GetWaves() => m_Wave;

    public Wave? GetWavesById(int waveId) => m_Wave.Values.FirstOrDefault(wave => wave.GetWaveId() == waveId);

    public Monster? GetMonsterById(int monsterKind)
    {
        foreach (var wave in m_Wave.Values)
        {
            if (wave.GetMonserById(monsterKind) is { } monster)
                return monster;
        }
        return null;
    }

    /// <summary>Until resumed, waves do not hear objectives begin or end.</summary>
    public void PauseTaskTrigger() => SetTaskTriggersPaused(true);

    public void ResumeTaskTrigger() => SetTaskTriggersPaused(false);

    public void SetHas3004(bool alive) => m_Has3004 = alive;

    private void SetTaskTriggersPaused(bool paused)
    {
        foreach (var wave in m_Wave.Values)
            wave.SetPauseTaskModeTrigger(paused);
    }

    private int AddWave(int waveId)
    {
        int guid = GetNewGuid();
        m_Wave.Add(guid, new Wave(waveId, this, m_PassData, m_MainPlayer, guid));
        return guid;
    }

    private void CreateSpecialWave(float dt, bool isEnd)
    {
        if (m_SpecialGuid < 0)
            m_SpecialGuid = AddWave(SpecialWaveId);
    }

    private void Precreate(int kind, int count)
    {
        if (Tables.MosterData.Get(kind) is not { } record)
            return;

        for (int i = 0; i < count; i++)
            m_Scene.GetPlayerMgr().CreateMonsterForceCreate(record).InitForCache(m_MainPlayer, null, record);
    }

    /// <summary>With only the treasure monster left on the field, the wait for the next wave is skipped.</summary>
    private void StepTimers(float dt)
    {
        bool idle = CurCreateMonsterCount <= 1 && m_Has3004 && m_StartCreateMonster && m_Scene.IsNormalHandlePass();
        m_SpeedUpTime = idle ? m_SpeedUpTime - dt : SpeedUpPeriod;
        if (m_SpeedUpTime > 0f)
        {
            m_TimerMgr.Update(dt);
            return;
        }

        m_SpeedUpTime = SpeedUpPeriod;
        m_TimerMgr.UpdateToRecentOne(dt);
    }
}
