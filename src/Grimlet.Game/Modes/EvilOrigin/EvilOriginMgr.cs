using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>
/// The evil-origin event. It runs in rounds: first a challenge stage that climbs the grades pass by pass, then a dominate stage in which
/// the best wave is ranked against simulated rivals. Wherever a time is asked for, 0 means now.
/// </summary>
public sealed partial class EvilOriginMgr : BaseDataMgr<EvilOriginDTO>
{
    public const int NoStage = -1;
    public const int ChallengeStage = 0;
    public const int DominateStage = 1;

    private const string SaveFileName = "evilorigin";

    public EvilOriginMgr() => OnInit();

    public int m_RoundNum { get; private set; }

    public double m_ActivityStartTime { get; private set; }

    /// <summary>When the current round's dominate stage begins.</summary>
    public double m_ActivitySwitchTime { get; private set; }

    public double m_ActivityEndTime { get; private set; }

    /// <summary>The number of grades.</summary>
    public int m_MaxChallengeDiff => Tables.EvilOriginChallenge.items.Length;

    /// <summary>The challenge passes of all grades together.</summary>
    public int m_MaxPassCount => Tables.EvilOriginChallenge.items.Sum(chapter => chapter.challengePass.Length);

    /// <summary>The pass id from which the event is open.</summary>
    public int LimitFightOpenPass => GeneralSetting.Int(LIMIT_FIGHT_OPEN_PASS);

    private static int BestWeaponLevel => Weapons.GetMaxWeaponDTO()?.level ?? 0;

    public override void OnInit()
    {
        Init(SaveFileName);
        m_Data ??= new EvilOriginDTO();
    }

    public void AfterInit() => CheckDataValidity();

    /// <summary>Brings a record that was just loaded up to the present round and stage.</summary>
    public void CheckDataValidity()
    {
        UpdatetActivityTime(0);
        CheckPlayStage(0);
        SaveData();
    }

    public void ChangeDataSave() => SaveData();

    public bool IsFunctionOpened() => Passes.GetCurPassId() >= LimitFightOpenPass;

    /// <summary>The entry's red dot: lit until the player's first visit of the day, while there is something to play.</summary>
    public bool IsFunctionRed()
    {
        int stage = GetActivityStage(0);
        bool canPlay = stage == DominateStage || (stage == ChallengeStage && m_Data.m_ChallengeDiffIndex <= m_MaxChallengeDiff);
        return canPlay && Today.HasTurnedSince(m_Data.m_RedPromptTime);
    }

    /// <summary>
    /// Works out the round that holds a time. Before the event's first day that is its first round. Rounds begin at local midnight, but
    /// who has begun one stays in it wherever he flies.
    /// </summary>
    public void UpdatetActivityTime(double curTime)
    {
        int[] date = GeneralSetting.Ints(EVILSTARTDAY);
        DateTime firstDay = new(date[0], date[1], date[2]);
        int length = GeneralSetting.Int(EVILCONTINUEDAY);
        m_RoundNum = Math.Max(0, DateTimeUtil.SubDays(DateTimeUtil.GetDate(OrNow(curTime)), firstDay) / length);
        if (DateTimeUtil.IsSameLocalTime(m_Data.m_PlayStartTime, StartOfDay(length)))
            m_RoundNum++;

        bool hasBegun = DateTimeUtil.IsSameLocalTime(m_Data.m_PlayStartTime, StartOfDay(0));
        m_ActivityStartTime = hasBegun ? m_Data.m_PlayStartTime : StartOfDay(0);
        m_ActivitySwitchTime = StartOfDay(GeneralSetting.Int(EVILSWITCHDAY));
        m_ActivityEndTime = StartOfDay(length);

        double StartOfDay(int day) => DateTimeUtil.GetMills(firstDay.AddDays(m_RoundNum * length + day));
    }

    public int GetActivityStage(double curTime)
    {
        curTime = OrNow(curTime);
        if (curTime < m_ActivityStartTime || curTime >= m_ActivityEndTime)
            return NoStage;

        return curTime < m_ActivitySwitchTime ? ChallengeStage : DominateStage;
    }

    /// <summary>The end of the stage that holds a time, or -1 outside the round.</summary>
    public double GetActivityEndTime(double curTime) => GetActivityStage(curTime) switch
    {
        ChallengeStage => m_ActivitySwitchTime,
        DominateStage => m_ActivityEndTime,
        _ => -1,
    };

    /// <summary>Moves the record on to the round and stage of a time. It writes only on a change, so it may run at every step.</summary>
    public void CheckPlayStage(double curTime)
    {
        curTime = OrNow(curTime);
        if (curTime >= m_ActivityEndTime || curTime < m_ActivityStartTime)
            UpdatetActivityTime(curTime);

        int stage = GetActivityStage(curTime);
        if (stage == NoStage)
            return;

        if (m_Data.m_PlayStartTime != m_ActivityStartTime)
        {
            BeginRound(stage);
            return;
        }

        if (m_Data.m_MaxGunLevel == 0)
            SaveIfChanged(ref m_Data.m_MaxGunLevel, BestWeaponLevel);

        if (stage == DominateStage)
        {
            EnterDominateStage();
            PayLeftChests();
            CheckGlobal();
            CheckGroup();
        }
    }

    private void BeginRound(int stage)
    {
        PayEndedRound();
        PayLeftChests();
        int[] effects = GeneralSetting.Ints(EVIL_EFFECT);
        SetData(new EvilOriginDTO
        {
            m_Stage = stage,
            m_RoundNum = m_RoundNum,
            m_PlayStartTime = m_ActivityStartTime,
            m_ExtraEffectId = effects.Length > 0 ? effects[Math.Min(m_RoundNum, effects.Length - 1)] : 0,
            m_MaxGunLevel = BestWeaponLevel,
            m_BuffPromptTime = m_Data.m_BuffPromptTime,
            m_RedPromptTime = m_Data.m_RedPromptTime,
            m_LuckyRewardId = m_Data.m_LuckyRewardId,
            m_SuperRewardId = m_Data.m_SuperRewardId,
        });
    }

    private void EnterDominateStage()
    {
        if (m_Data.m_Stage == DominateStage)
            return;

        m_Data.m_Stage = DominateStage;
        m_Data.m_RoundNum = m_RoundNum;
        m_Data.m_EvilOriginWave = 0;
        m_Data.m_EvilOriginDiffIndex = Math.Min(m_MaxChallengeDiff, m_Data.m_ChallengeDiffIndex);
        m_Data.m_MaxGunLevel = BestWeaponLevel;
        SaveData();
    }
}
