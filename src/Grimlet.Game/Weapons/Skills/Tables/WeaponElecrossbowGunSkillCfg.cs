namespace Grimlet.Game;

/// <summary>The skills of the electric crossbow: blasts that slow and take a share of health, and chain at the top step.</summary>
public static class WeaponElecrossbowGunSkillCfg
{
    public static readonly IReadOnlyList<float> ReduceSpeedParam = [-0.05f, -0.1f, -0.2f, -0.3f, -0.4f, -0.4f];
    public const float SpeedReduceTime = 0.5f;

    /// <summary>The share of a monster's health that caps the extra damage.</summary>
    public static readonly IReadOnlyList<float> MaxHpDamageParam = [0.01f, 0.01f, 0.02f, 0.03f, 0.04f, 0.04f];

    public const double MaxDamageMultiple = 2;
    public const int LinkTimes = 2;
    public const double LinkDamageParam = 1;
    public const string LinkBulletPath = "Prefabs/Bullet/RoleBullet/bullet_elecrossbowpop";
}
