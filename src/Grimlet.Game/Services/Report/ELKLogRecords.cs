namespace Grimlet.Game;

/// <summary>What every behaviour record carries.</summary>
public abstract class ELKLogBase
{
    public int gameId = 2113;
    public int behaviorType;
    public long behaviorTime;
    public long reportTime;
    public int roleLevel;
    public int passId;
    public int weaponId;
    public int weaponLv;
    public int retainDays;
}

/// <summary>How a pass ended.</summary>
public sealed class ELKLog4Pass : ELKLogBase
{
    public int optType;
    public int times;
    public int reviveTimes;
    public int duration;
}

/// <summary>The player's state when the game quits.</summary>
public sealed class ELKLog4Destroy : ELKLogBase
{
    public double gold;
    public double diamond;
    public double exp;
    public double energy;
    public double vex;

    /// <summary>Milliseconds since the last login.</summary>
    public long online;
}
