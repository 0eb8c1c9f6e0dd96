namespace Grimlet.Game;

/// <summary>What opened a money bag: an upgrade that went ahead, or one that the player could not pay.</summary>
public enum DepositActivateType
{
    None,
    WeaponLevelUpSucceed,
    WeaponLevelUpLoser,
    TalentLevelUpSucceed,
    TalentLevelUpLoser,
}

/// <summary>A day on which a money bag opened, and whether the player filled it.</summary>
public sealed class DepositLoginData
{
    public double m_LoginTime;
    public int m_IsReward;
}

/// <summary>The save record of <see cref="ADMgr"/>.</summary>
public sealed class ADDTO
{
    public const int FirstTier = 2;

    /// <summary>Won fights counted toward the clearance box.</summary>
    public int m_ClearanceProgress;

    /// <summary>End of the current or the last bag; 0 for none.</summary>
    public double m_DepositEndTime;
    public int m_CurDepositCount;

    /// <summary>1 once the bag was claimed.</summary>
    public int m_IsDepositReward;
    public double m_DepositRewardTime;

    /// <summary>The days since the tier was last judged.</summary>
    public List<DepositLoginData> m_LoginData = [];

    /// <summary>The tier: a <c>MoneyBagTask</c> id.</summary>
    public int m_DepositStall = FirstTier;
    public DepositActivateType m_DepositActivateType;
}
