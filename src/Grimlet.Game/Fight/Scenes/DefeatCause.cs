namespace Grimlet.Game;

/// <summary>What lost a fight.</summary>
public enum DefeatCause
{
    HeroFell,
    CrystalBroke,
    GateBreached,
    TimeRanOut,
}
