namespace Grimlet.Game;

/// <summary>The save record of <see cref="EvilOriginMgr"/>: the player's progress in one round of the event.</summary>
public sealed class EvilOriginDTO
{
    public int m_Stage;
    public int m_RoundNum;

    /// <summary>Start of the round that this progress belongs to.</summary>
    public double m_PlayStartTime;

    /// <summary>The round's extra effect; 0 for none.</summary>
    public int m_ExtraEffectId;

    /// <summary>The grade being played in the challenge stage; one above the last when all are done.</summary>
    public int m_ChallengeDiffIndex = 1;

    /// <summary>Position of the grade's next pass, counted from 1.</summary>
    public int m_ChallengePassIndex = 1;

    /// <summary>The best wave of the dominate stage: the player's score.</summary>
    public int m_EvilOriginWave;

    /// <summary>The grade of the dominate stage.</summary>
    public int m_EvilOriginDiffIndex = 1;

    /// <summary>The best weapon's level when the grade began; the event's monsters scale by it.</summary>
    public int m_MaxGunLevel;

    /// <summary>The chapter whose lucky wheel waits to be spun; 0 for none.</summary>
    public int m_LuckyRewardId;

    /// <summary>The chapter whose super wheel waits to be spun; 0 for none.</summary>
    public int m_SuperRewardId;

    /// <summary>Chapters whose reward was claimed.</summary>
    public List<int> m_ChapterReward = [];

    /// <summary>The chapter packages on offer.</summary>
    public List<EvilOriginRewardDTO> m_PassRewards = [];
    public List<EvilLeaderboardItemDTO> m_Global = [];
    public List<EvilLeaderboardItemDTO> m_Group = [];

    /// <summary>When the player chose to skip the effect warning for the day.</summary>
    public double m_BuffPromptTime;

    /// <summary>When the player last opened the event.</summary>
    public double m_RedPromptTime;
}

/// <summary>The timed offer of a completed chapter's package.</summary>
public sealed class EvilOriginRewardDTO
{
    public int m_ChallengeId;
    public double m_EndTime;

    public EvilOriginRewardDTO()
    {
    }

    public EvilOriginRewardDTO(int challengeId, double endTime)
    {
        m_ChallengeId = challengeId;
        m_EndTime = endTime;
    }
}
