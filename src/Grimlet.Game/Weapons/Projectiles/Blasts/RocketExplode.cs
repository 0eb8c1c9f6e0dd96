namespace Grimlet.Game;

/// <summary>The general blast, of rockets, mines, traps and bubbles.</summary>
public sealed class RocketExplode : Blast;
