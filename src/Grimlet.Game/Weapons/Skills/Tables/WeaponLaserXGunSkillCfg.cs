namespace Grimlet.Game;

/// <summary>The skills of the cutting laser: every few shots a surge, which explodes at the top step.</summary>
public static class WeaponLaserXGunSkillCfg
{
    /// <summary>Shots from one surge to the next; below 1, never.</summary>
    public static readonly IReadOnlyList<int> ExplodeBulletInterval = [-1, 10, 8, 6, 4, 4];

    public const float SuperDamage = 6f;
    public const float NormalDamage = 3f;
}
