namespace Grimlet.Game;

/// <summary>A plain rocket: it bursts on a monster or a wall, and vanishes if it meets neither.</summary>
public sealed class RocketBullet : BurstingBullet;
