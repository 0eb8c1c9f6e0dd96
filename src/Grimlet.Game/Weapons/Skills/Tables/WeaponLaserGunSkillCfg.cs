namespace Grimlet.Game;

/// <summary>The skills of the laser: a wider, stronger beam that stuns at the top step.</summary>
public static class WeaponLaserGunSkillCfg
{
    public static readonly IReadOnlyList<float> BulletWidth = [1f, 1f, 2f, 3.5f, 5f, 5f];

    /// <summary>The share added to the damage; the wyvern gains it too.</summary>
    public static readonly IReadOnlyList<double> DamageInc = [0, 0.1, 0.15, 0.2, 0.3, 0.5];

    public const float DizzTime = 0.5f;
}
