using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// The results of the event's fights, and the rewards and offers that they leave behind.
public sealed partial class EvilOriginMgr
{
    // The states of a chapter's reward.
    public const int RewardLocked = -1;
    public const int RewardClaimable = 0;
    public const int RewardClaimed = 1;

    private const int TipEvilOrigin = 129027;

    /// <summary>Whether the last dominate fight beat the best wave.</summary>
    public bool m_IsNewWaveRecord { get; private set; }

    public int m_EvilRewardContinueHour => GeneralSetting.Int(EVILREWARDCONTINUEHOUR);

    public int EvilOriginWave
    {
        get => m_Data.m_EvilOriginWave;
        set
        {
            m_Data.m_EvilOriginWave = value;
            SaveData();
        }
    }

    public int GetEvilOriginScore() => m_Data.m_EvilOriginWave;

    public bool IsRankLevelPass(int ranklevel) => ranklevel < m_Data.m_ChallengeDiffIndex;

    /// <summary>The chapter being played; null once every grade is done.</summary>
    public EvilOriginChallengeItem? GetEvilOriginChallengeData() => ChapterOfGrade(m_Data.m_ChallengeDiffIndex);

    /// <summary>Records a won challenge pass: it leaves a spin of the wheels, and a chapter's last pass raises the grade.</summary>
    public void EOChallengeGameSucess()
    {
        if (GetEvilOriginChallengeData() is not { } chapter)
            return;

        m_Data.m_ChallengePassIndex++;
        if (m_Data.m_ChallengePassIndex > chapter.challengePass.Length)
            CompleteChapter(chapter);

        m_Data.m_LuckyRewardId = chapter.id;
        m_Data.m_SuperRewardId = Rng.Range(0, 100) < GeneralSetting.Int(EVILSUPERPROBABILITY) ? chapter.id : 0;
        SaveData();
    }

    public void EODominateGameSucess(int curWaveIndex)
    {
        m_IsNewWaveRecord = curWaveIndex > EvilOriginWave;
        EvilOriginWave = Math.Max(EvilOriginWave, curWaveIndex);
    }

    /// <summary>Leads the player back to the event and its wheel when a spin is waiting.</summary>
    public void CheckAndOpenTurnTableUI()
    {
        if (m_Data is { m_LuckyRewardId: 0, m_SuperRewardId: 0 })
            return;

        Panels.OpenPanel(Wndid.EvilLevelUI);
        Panels.OpenPanel(Wndid.EvilTurnTableUI, m_Data.m_LuckyRewardId != 0 ? TurnTableUI.LuckyWheel : TurnTableUI.SuperWheel);
    }

    /// <summary>Whether a chapter's reward is locked, claimable or claimed.</summary>
    public int GetDifficultyRewardsStsteById(int id)
    {
        if (Tables.EvilOriginChallenge.Get(id) is not { } chapter || !IsRankLevelPass(chapter.ranklevel))
            return RewardLocked;

        return m_Data.m_ChapterReward.Contains(id) ? RewardClaimed : RewardClaimable;
    }

    /// <summary>Marks a completed grade's reward claimed; the popup grants it.</summary>
    public void UpdateDifficultyRewardsStste(int ranklevel)
    {
        if (ChapterOfGrade(ranklevel) is { } chapter && GetDifficultyRewardsStsteById(chapter.id) == RewardClaimable)
        {
            m_Data.m_ChapterReward.Add(chapter.id);
            SaveData();
        }
    }

    /// <summary>Only the challenge stage shows the grades' chests. What is in them when it ends reaches the player without them.</summary>
    private void PayLeftChests()
    {
        foreach (var chapter in Tables.EvilOriginChallenge.items)
        {
            if (GetDifficultyRewardsStsteById(chapter.id) != RewardClaimable)
                continue;

            UpdateDifficultyRewardsStste(chapter.ranklevel);
            Owed.SettleLate(Owed.Add(Inventory.DealItems(chapter.chapterReward, BehaviorTypeConstVal.OPT_EVILLEVEL_CHAPTERREWARD) ?? []), TipEvilOrigin);
        }
    }

    /// <summary>Whether a chapter's package is on offer.</summary>
    public bool IsChapterReward(int challengeId) => m_Data.m_PassRewards.Exists(offer => offer.m_ChallengeId == challengeId);

    public void RemoveChapterReward(int challengeId) => CloseOffers(offer => offer.m_ChallengeId == challengeId);

    /// <summary>Closes the package offers whose time is up.</summary>
    public void CheckChapterRewardTime(double curTime) => CloseOffers(offer => OrNow(curTime) >= offer.m_EndTime);

    /// <summary>The share of its health below which any monster is executed in a fight of this round.</summary>
    public double GetEvilKillAllEffect(int passType) => ExtraEffect(GameConstVal.PlayerEvilEffectHpKill, passType);

    /// <summary>The share by which the hero is faster in a fight of this round.</summary>
    public double GetEvilSpeedEffect(int passType) => ExtraEffect(GameConstVal.PlayerEvilEffectExSpeed, passType);

    private static EvilOriginChallengeItem? ChapterOfGrade(int grade) => Tables.EvilOriginChallengeRankLevel.GetValueOrDefault(grade);

    /// <summary>The strength of the round's extra effect, if it is of this type. It needs a main weapon whose rank matches the grade.</summary>
    private double ExtraEffect(string type, int passType)
    {
        var effect = Tables.EvilOriginExtraEffect.Get(m_Data.m_ExtraEffectId);
        if (!PassTypeConstVal.IsEvilOrigin(passType) || effect?.effectType != type)
            return 0;

        int grade = passType == PassTypeConstVal.EvilDominate ? m_Data.m_EvilOriginDiffIndex : m_Data.m_ChallengeDiffIndex;
        var weapon = Tables.GetItemDataByName(Weapons.GetCurMainWeapon());
        return weapon?.ranklevel >= grade ? effect.Param.ElementAtOrDefault(grade - 1) : 0;
    }

    private void CompleteChapter(EvilOriginChallengeItem chapter)
    {
        m_Data.m_ChallengeDiffIndex++;
        m_Data.m_ChallengePassIndex = 1;
        m_Data.m_MaxGunLevel = BestWeaponLevel;
        double offerEnd = NowMills + TimeSpan.FromHours(m_EvilRewardContinueHour).TotalMilliseconds;
        m_Data.m_PassRewards.Add(new EvilOriginRewardDTO(chapter.id, offerEnd));
    }

    private void CloseOffers(Predicate<EvilOriginRewardDTO> match)
    {
        if (m_Data.m_PassRewards.RemoveAll(match) > 0)
            SaveData();
    }
}
