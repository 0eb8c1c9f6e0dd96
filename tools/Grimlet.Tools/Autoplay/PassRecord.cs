namespace Grimlet.Tools;

/// <summary>How one pass went, and with what the player entered its last try.</summary>
public sealed class PassRecord(int passId)
{
    public const string Heading = "pass        tries  seconds  hits  crowd  gun                   level    power  health   minute  waited"
        + "   boss moves  gold cores gems";

    public int PassId => passId;

    public string Line => (passId / PassMgr.LineSize) switch
    {
        PassTypeConstVal.Normal => "normal",
        PassTypeConstVal.Hard => "hard",
        PassTypeConstVal.Branch => "branch",
        PassTypeConstVal.Challenge => "daily",
        _ => "other",
    };

    public PlayerKind Player { get; init; }

    public int Serial => passId % PassMgr.LineSize;

    public int Tries { get; set; }

    public bool Won { get; set; }

    /// <summary>The length of the last try on the fight clock.</summary>
    public double Seconds { get; set; }

    /// <summary>The hearts lost in the last try.</summary>
    public int Hits { get; set; }

    /// <summary>Who took those hearts, most often first.</summary>
    public string HurtBy { get; set; } = "";

    /// <summary>What ended each lost try, and who had hurt the hero until then.</summary>
    public List<string> Defeats { get; init; } = [];

    /// <summary>The median number of monsters on the screen in the last try.</summary>
    public int Crowd { get; set; }

    public string Gun { get; set; } = "";

    public int GunLevel { get; set; }

    /// <summary>The game's own estimate of the player.</summary>
    public double Power { get; set; }

    /// <summary>What the monsters' health is multiplied by.</summary>
    public double Health { get; set; }

    /// <summary>When the last try ended, counted from the first launch.</summary>
    public double Minute { get; set; }

    public double MinutesWaitedForEnergy { get; set; }

    /// <summary>From the first wound of a boss to its death in the last try; of several, the shortest.</summary>
    public double? BossSeconds { get; set; }

    /// <summary>The attacks and other moves that a boss made in the last try; of several, the fewest.</summary>
    public int? BossMoves { get; set; }

    /// <summary>The share of the bosses' lives in which nobody else was on the screen.</summary>
    public double? BossAlone { get; set; }

    /// <summary>The gold at hand, as a multiple of what the pass pays.</summary>
    public double GoldInPasses { get; set; }

    /// <summary>The highest level that a gun can reach.</summary>
    public int GunCap { get; set; }

    /// <summary>The gems in the gun, as kind.level.</summary>
    public string Gems { get; set; } = "";

    public int CoresCarried { get; set; }

    /// <summary>The levels of all weapon cores together.</summary>
    public int CoreLevels { get; set; }

    public override string ToString() =>
        $"{Line,-7}{Serial,3}{Tries,7}{Seconds,9:0}{Hits,6}{Crowd,7}  {Gun,-22}{GunLevel,5}{Power,9:0.0}{Health,8:0.0}"
        + $"{Minute,9:0}{MinutesWaitedForEnergy,8:0}"
        + $"{BossSeconds,7:0.0}{BossMoves,6}{GoldInPasses,6:0.0}{CoresCarried,3}/{CoreLevels} {Gems}" + (Won ? "" : $"  lost: {Defeats.LastOrDefault()}");
}
