namespace Grimlet.Game;

/// <summary>The two robot slot machines.</summary>
public enum RobotLotteryIndex
{
    OneRobot,
    TwoRobot,
}

/// <summary>The kind of a spin's outcome.</summary>
public enum RobotLotteryState
{
    Normal,

    /// <summary>A machine's fixed first spin.</summary>
    First,

    /// <summary>The reward guaranteed to a player who has spun long without winning the robot.</summary>
    Floor,

    /// <summary>The jackpot.</summary>
    Super7,
}

/// <summary>The saved counters of one slot machine.</summary>
public sealed class RobotLotteryItem
{
    public int m_RobotId;

    /// <summary>1 once the machine's chips were exchanged for its robot.</summary>
    public int m_IsExchange;

    /// <summary>1 once the machine has been spun.</summary>
    public int m_IsFirst;
    public int m_TodayLotteryCount;
    public int m_TotalLotteryCount;

    /// <summary>The jackpot, in premium currency.</summary>
    public double m_DiamondCount;
}

/// <summary>The save record of <see cref="RobotLotteryMgr"/>.</summary>
public sealed class RobotLotteryDTO
{
    public string[] m_RobotKey = ["1", "2"];
    public Dictionary<string, RobotLotteryItem> m_LotteryMap = new() { ["1"] = new(), ["2"] = new() };
    public double m_LastResetTime;

    /// <summary>Tickets and robot chips held, by item id.</summary>
    public Dictionary<string, ItemDTO> m_ItemDTOs = [];

    /// <summary>1 once the red dot was dismissed on the day of <see cref="m_RedTime"/>.</summary>
    public int m_ShowRed;
    public double m_RedTime;

    public RobotLotteryItem GetRobotLotteryItem(RobotLotteryIndex index) => m_LotteryMap[m_RobotKey[(int)index]];

    /// <summary>Starts a machine afresh for another robot. Tickets and chips stay with the player.</summary>
    public void ResetRobotLotteryData(RobotLotteryIndex index, int robotId) =>
        m_LotteryMap[m_RobotKey[(int)index]] = new RobotLotteryItem { m_RobotId = robotId };
}
