/*
 * Keeps the day's counters, drawn pass and offered gems in m_Data. GenerateChalengeIdInfo sets
 * them up, called by AfterInit when the camp day has turned, or by GetChallengePassId when the
 * saved draw does not hold up. GameSucess and GameLose report the end of a fight, which reaches
 * EndChallenge; that spends a try and settles the day's result, leaving the save to them.
 */
namespace Grimlet.Game;

// The daily challenge: today's pass, its tries, its checkpoints and the gems that it offers.
public partial class PassMgr
{
    private const int OfferedGemKinds = 3;
    private const int GemRerollsPerDay = 3;
    private const int TipTriesLeft = 10100;

    private static int ChallengeTriesPerDay => GeneralSetting.Int(GeneralConfigConstVal.DAYFIGHT_TIMES);

    /// <summary>Starts a new challenge day. The caller saves.</summary>
    public void GenerateChalengeIdInfo()
    {
        m_Data.chllengeDayTimes = 0;
        m_Data.chellengeDropFreshTimes = 0;
        m_Data.challengeResult = 0;
        m_Data.CalcChallengeInfo();
        GenerateGemDrop(false);

        string poolName = ChallengePoolFor(Managers.GetSkillMgr().GetTimes());
        int[] pool = GeneralSetting.Ints(poolName);
        if (pool.Length == 0)
            Log.Error($"The challenge pool {poolName} is empty");
        m_Data.challengeId = pool.Length > 0 ? Rng.Pick(pool) : -1;
    }

    /// <summary>
    /// Reading the id can write: if it names no challenge row, or the saved gems are not exactly
    /// three, the whole day starts over, with tries and result back at 0.
    /// </summary>
    public int GetChallengePassId()
    {
        bool isChallenge = GetPassItemById(m_Data.challengeId)?.passType == PassTypeConstVal.Challenge;
        if (!isChallenge || m_Data.challenegeGemDrop.Count != OfferedGemKinds)
        {
            GenerateChalengeIdInfo();
            SaveData();
        }

        return m_Data.challengeId;
    }

    public ChallengeBreakDTO? GetCurChallengeDTO() => GetChallengeBreakHp(GetChallengePassId());

    public ChallengeBreakDTO? GetChallengeBreakHp(int passId) => m_Data.GetChallengeBreakDTOByPassId(passId);

    public double GetChallengeBreakProgress(int passId) => GetChallengeBreakHp(passId)?.curProgress ?? 0;

    /// <summary>Lends a gem for today's challenge, until that is won or lost.</summary>
    public void LendGem(int gemId)
    {
        GetCurChallengeDTO()?.trialGem = gemId;
        SaveData();
    }

    /// <summary>Keeps the buffs taken for a challenge, until that is won or lost.</summary>
    public void KeepFightBuffs(int passId, IEnumerable<int> buffs)
    {
        GetChallengeBreakHp(passId)?.fightBuffs = [.. buffs];
        SaveData();
    }

    public void RecordBreakChallengePass(int passId)
    {
        if (GetChallengeBreakHp(passId)?.RecordChallengePass() == true)
            SaveData();
    }

    public bool GameWinForChallenge(int enterPassId) => EndChallenge(enterPassId, won: true);

    public bool GameLoseForChallenge(int enterPassId) => EndChallenge(enterPassId, won: false);

    public bool GetChallengePassOpened() => m_Data.curPassId >= GeneralSetting.Int(GeneralConfigConstVal.DAYFIGHT_OPENPASS);

    public int GetLeftChallengeTimes() => GetChallengePassOpened() ? ChallengeTriesPerDay - m_Data.chllengeDayTimes : 0;

    public bool CanEnterChallengePass() => GetLeftChallengeTimes() > 0;

    public int GetChallengeTimes() => m_Data.chllengeDayTimes;

    public int GetTodayChallengeResult() => m_Data.challengeResult;

    public string GetAllChallengeTotalTimes() =>
        Tip.Text(TipTriesLeft, ChallengeTriesPerDay - m_Data.chllengeDayTimes, ChallengeTriesPerDay);

    public List<int> GetGemDropInfo() => [.. m_Data.challenegeGemDrop];

    public void GenerateGemDrop(bool saveData)
    {
        // A copy, so that taking out the drawn kinds leaves GemType whole and no entry is drawn
        // twice. GemType must hold at least three.
        List<int> kinds = [.. ItemTypeConstVal.GemType];
        m_Data.challenegeGemDrop.Clear();
        while (m_Data.challenegeGemDrop.Count < OfferedGemKinds)
        {
            int kind = Rng.Pick(kinds);
            kinds.Remove(kind);
            m_Data.challenegeGemDrop.Add(kind);
        }

        if (saveData)
            SaveData();
    }

    public bool HasGemDropFreshTimesByAd() => m_Data.chellengeDropFreshTimes < GemRerollsPerDay;

    public bool GenerateGemDropByAd()
    {
        if (!HasGemDropFreshTimesByAd())
            return false;

        // Counted before the draw, because GenerateGemDrop(true) saves and so writes the count
        // together with the new gems.
        m_Data.chellengeDropFreshTimes++;
        GenerateGemDrop(true);
        return true;
    }

    /// <summary>
    /// Each bound is inclusive and is read from the setting that also names the pool. With bounds
    /// of 10 and 20, 10 upgrades give the first pool, 11 the second and 21 the third, which needs
    /// no bound.
    /// </summary>
    private static string ChallengePoolFor(int talentUpgrades)
    {
        if (talentUpgrades <= GeneralSetting.Int(GeneralConfigConstVal.DAYFIGHT_PASS1))
            return GeneralConfigConstVal.DAYFIGHT_PASS1;
        if (talentUpgrades <= GeneralSetting.Int(GeneralConfigConstVal.DAYFIGHT_PASS2))
            return GeneralConfigConstVal.DAYFIGHT_PASS2;
        return GeneralConfigConstVal.DAYFIGHT_PASS3;
    }

    private bool EndChallenge(int passId, bool won)
    {
        // GameSucess and GameLose pass in any fight's id; one without a checkpoint record stops
        // here and costs no try.
        if (GetChallengeBreakHp(passId) is not { } checkpoint)
            return false;

        m_Data.chllengeDayTimes++;
        // A win overrides an earlier loss, but a loss fills in only an unset result: lost then won
        // gives 1, and so does won then lost.
        if (won || m_Data.challengeResult == 0)
            m_Data.challengeResult = won ? 1 : -1;
        checkpoint.CalcChallengeData(won);
        return true;
    }
}
