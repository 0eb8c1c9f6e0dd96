namespace Grimlet.Game;

/// <summary>What a launch is for.</summary>
public enum StartMode
{
    Play,

    /// <summary>Play, with the cheat panels on offer.</summary>
    Debug,

    /// <summary>The lottery simulators instead of the game.</summary>
    Simulators,
}
