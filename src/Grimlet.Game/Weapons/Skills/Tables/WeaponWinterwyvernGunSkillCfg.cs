namespace Grimlet.Game;

/// <summary>The skills of the wyvern: a great breath after so many enlarged ones.</summary>
public static class WeaponWinterwyvernGunSkillCfg
{
    public static readonly IReadOnlyList<float> BaseCount = [1000f, 80f, 64f, 48f, 32f, 8f];
    public const string FrozenCrossPath = "Prefabs/Bullet/RoleBullet/bullet_winterwyvern_frozen_s";
    public const string FireCrossPath = "Prefabs/Bullet/RoleBullet/bullet_winterwyvern_fire_s";

    /// <summary>Seconds that a great breath freezes or burns.</summary>
    public const float DizzTime = 2.5f;
}
