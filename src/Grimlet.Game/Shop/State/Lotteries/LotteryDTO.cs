namespace Grimlet.Game;

/// <summary>The save record of <see cref="LotteryMgr"/>.</summary>
public sealed class LotteryDTO
{
    /// <summary>When this progress began; it ties the record to one event window.</summary>
    public double m_JoinTime;
    public int m_LotteryCount;

    /// <summary>Draws that were paid for and not made yet. They outlast the event.</summary>
    public int m_OwedDraws;

    /// <summary>1 once the hidden extra reward was taken.</summary>
    public int m_HideReward;

    /// <summary>Ids of the prizes won, in order.</summary>
    public List<int> m_AcquireRecord = [];

    /// <summary>Numbers of the boxes opened, in order.</summary>
    public List<int> m_OpenIndex = [];
    public double m_RedPromptTime;
    public double m_WeaponTrialTime;
}
