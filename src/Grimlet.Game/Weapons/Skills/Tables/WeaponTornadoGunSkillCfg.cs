namespace Grimlet.Game;

/// <summary>The skills of the tornado guns: hits quicken the hero's fire, and throw lightning at the top step.</summary>
public static class WeaponTornadoGunSkillCfg
{
    public static readonly IReadOnlyList<float> FireSpeedIncrease = [0f, 0.04f, 0.07f, 0.1f, 0.12f, 0.12f];
    public const float InCreaseFireSpeedBuffTime = 1f;
    public const float InMaxCreaseFireSpeed = 0.6f;
    public const int LinkTimes = 2;
    public const double LinkDamageParam = 1;
    public const string LinkBulletPath = "Prefabs/Bullet/RoleBullet/bullet_tornadopop_s";
}
