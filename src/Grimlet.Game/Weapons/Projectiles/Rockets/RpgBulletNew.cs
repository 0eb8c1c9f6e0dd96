namespace Grimlet.Game;

/// <summary>
/// The launcher's rocket, whose blast burns for <c>Param1</c> seconds and scatters bomblets when <c>Param2</c> is above 0.
/// </summary>
public sealed class RpgBulletNew : BurstingBullet;
