namespace Grimlet.Game;

/// <summary>The skills of the crossbow: faster fire, and splitting bolts at the top step.</summary>
public static class WeaponCrossbowGunSkillCfg
{
    public static readonly IReadOnlyList<float> FireSpeedIncrease = [0f, 0.1f, 0.3f, 0.5f, 1f, 1f];

    /// <summary>Degrees between split bolts.</summary>
    public const float NewCrossBowDtAngle = 60f;

    public const int CrossBowSplitCount = 2;
    public const string CrossBowSplitPath = "Prefabs/Bullet/RoleBullet/bullet_crossbow_s";
    public const double SplitCrossDamageParam = 1;
}
