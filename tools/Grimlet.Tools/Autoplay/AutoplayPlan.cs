namespace Grimlet.Tools;

/// <summary>The two lines of passes.</summary>
public enum PassLine
{
    Normal = PassTypeConstVal.Normal,
    Hard = PassTypeConstVal.Hard,
}

/// <summary>How far an <see cref="Autoplayer"/> is to get, and with what handicap.</summary>
public sealed record AutoplayPlan(int Passes, PassLine Line = PassLine.Normal)
{
    /// <summary>Spends nothing, but for what the tutorial insists on.</summary>
    public bool NoUpgrades { get; init; }

    public bool StandsStill { get; init; }

    public bool IsClumsy { get; init; }

    /// <summary>
    /// Takes whatever is free, watches the videos that pay, and uses gems, cores and the camp. A new day begins after every tenth pass.
    /// </summary>
    public bool TakesAll { get; init; }

    /// <summary>Frees survivors, gathers materials, and looks in at the camp after every pass.</summary>
    public bool TendsCamp { get; init; }

    /// <summary>
    /// With days to play, no pass ends the campaign: he comes back every day, and once both lines are won he replays the plan's.
    /// </summary>
    public int Days { get; init; }

    public double MinutesADay { get; init; }

    public PlayerKind Player => TakesAll ? PlayerKind.TakesAll
        : !IsClumsy ? PlayerKind.Skilled
        : Line == PassLine.Hard ? PlayerKind.Thrifty : PlayerKind.NormalLineOnly;

    /// <summary>After so many lost tries at one pass it gives up.</summary>
    public int Patience { get; init; } = 12;

    /// <summary>Where a picture of each fight and of the hub before it goes; needs a window.</summary>
    public string? ShotsFolder { get; init; }
}
