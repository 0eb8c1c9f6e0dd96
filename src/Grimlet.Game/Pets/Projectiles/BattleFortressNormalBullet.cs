namespace Grimlet.Game;

/// <summary>A gatling round: it stops at the first wall, shield or monster.</summary>
public sealed class BattleFortressNormalBullet : NormalBullet;
