namespace Grimlet.Tools;

/// <summary>What a player's life can do to the game at any moment.</summary>
public enum Interruption
{
    /// <summary>Another window comes to the front for a moment.</summary>
    Focus,
    Esc,

    /// <summary>More than an hour without the focus, after which the game starts over from its logo.</summary>
    Absence,

    /// <summary>The window is closed.</summary>
    Close,

    /// <summary>The process ends without a last word.</summary>
    Kill,
}
