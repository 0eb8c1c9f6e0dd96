namespace Grimlet.Game;

/// <summary>The player's progress through the passes.</summary>
public class PassDTO
{
    /// <summary>The last normal pass has been won; the current pass then stays on it.</summary>
    public bool passMaxPass;

    /// <summary>The thanks panel for finishing the normal line has been shown.</summary>
    public bool hasOpenTankUi;

    /// <summary>The first normal pass not yet won.</summary>
    public int curPassId = 100001;

    /// <summary>Entries since the current normal pass last changed.</summary>
    public int enterTimes;

    /// <summary>The side passes on offer.</summary>
    public List<int> branchPass = [];

    /// <summary>The time from which side passes refill; 0 or less until that has begun.</summary>
    public double recordTime = -1;

    public int enterCarPassTimes;

    /// <summary>The moment of the last daily reset.</summary>
    public double LastFreshTime;

    public Dictionary<string, int> passTimesDic = [];
    public Dictionary<string, PassItemDTO> hardPassDic = [];

    /// <summary>How much later than their rows say the story branches open.</summary>
    public int curFBPPassOffset;

    public int curOBPPassOffset;

    /// <summary>Every story branch has been won.</summary>
    public bool fBPPassed;

    /// <summary>The current row of the branch table; -1 until the first daily step.</summary>
    public int fBPIndex = -1;

    /// <summary>By how many passes the player has postponed the branch.</summary>
    public int fBPOffset;

    public bool oBPPassed;
    public int oBPIndex;
    public int oBPOffset;

    /// <summary>The line that the main screen shows, as a pass kind.</summary>
    public int mainSceneType = PassTypeConstVal.Normal;

    public int curHardPassId = 500001;
    public bool passMaxHardPass;
    public int MaxDropGargabeNormalPassId;
    public int MaxDropGargabeHardPassId;

    /// <summary>0 after a lost normal pass, until the free second weapon has been considered.</summary>
    public int CurFightResult = 1;

    public int chllengeDayTimes;
    public int challengeId = -1;
    public int chellengeDropFreshTimes;

    /// <summary>Today's challenge: 0 not played, 1 won, -1 lost.</summary>
    public int challengeResult;

    public List<int> challenegeGemDrop = [];
    public Dictionary<string, ChallengeBreakDTO> challengePassBreakDTOs = [];

    /// <summary>The checkpoint record of a pass, made when missing; null unless the pass is a daily challenge.</summary>
    public ChallengeBreakDTO? GetChallengeBreakDTOByPassId(int challengeId) =>
        Tables.PassData.Get(challengeId) is { passType: PassTypeConstVal.Challenge }
            ? challengePassBreakDTOs.GetOrAdd(challengeId, id => new ChallengeBreakDTO { challengeId = id })
            : null;

    /// <summary>Clears every checkpoint.</summary>
    public void CalcChallengeInfo()
    {
        foreach (var checkpoint in challengePassBreakDTOs.Values)
            checkpoint.ClearChallengeData();
    }
}

/// <summary>Fights and wins of one pass.</summary>
public class PassItemDTO
{
    public int passId;
    public int totalTimes;
    public int successTimes;
}
