namespace Grimlet.Tools;

/// <summary>The players whom the campaign has to suit. None of them buys anything.</summary>
public enum PlayerKind
{
    /// <summary>Steers like a newcomer, watches no video, and plays both lines.</summary>
    Thrifty,

    /// <summary>Steers like a newcomer, takes all that is free, and plays both lines.</summary>
    TakesAll,

    /// <summary>The thrifty one without what the hard line pays.</summary>
    NormalLineOnly,

    /// <summary>Sees every danger at once, but is thrifty and never touches the hard line.</summary>
    Skilled,
}
