namespace Grimlet.Game;

/// <summary>A brittle freeze: the next projectile shatters the monster.</summary>
public sealed class AiFrozenBuffB : AiHoldBuff;
