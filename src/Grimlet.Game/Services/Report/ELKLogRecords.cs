namespace Grimlet.Game;

/// <summary>What every behaviour record carries.</summary>
public abstract class ELKLogBase
{
    public int gameId = 2113;
    public int behaviorType;
    public long behaviorTime;
    public long reportTime;

    /// <summary>The device id.</summary>
    public string hardId = "";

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

/// <summary>A snapshot of the player, as taken when the game quits.</summary>
public class ELKLog4Destroy : ELKLogBase
{
    public double gold;
    public double diamond;
    public double exp;
    public double energy;
    public double vex;

    /// <summary>Milliseconds since the last login.</summary>
    public long online;
}

/// <summary>A grant or a spend, with a snapshot of the player after it.</summary>
public sealed class ELKLog4Item(ItemDTO item) : ELKLog4Destroy
{
    public int optType = item.type;
    public double after = item.after;
    public int itemId = item.itemId;
    public double param1 = Math.Abs(item.num);
    public double param2 = item.param2;
    public double param3 = item.param3;
    public string? paramStr1 = item.paramStr1;
    public string? paramStr2 = item.paramStr2;
    public string? paramStr3 = item.paramStr3;
}
