namespace Grimlet.Game;

/// <summary>The skills of the ice crossbow: every few shots a freezing bolt, whose ice shatters at the top step.</summary>
public static class WeaponIcecrossGunSkillCfg
{
    /// <summary>Shots from one freezing bolt to the next; below 1, never.</summary>
    public static readonly IReadOnlyList<int> NewFrozenCrossBulletInterval = [-1, 16, 14, 12, 10, 10];

    public const string FrozenCrossPath = "Prefabs/Bullet/RoleBullet/bullet_icecrossbow_frozen";
    public const double FrozenCrossDamageParam = 2;
    public const int NormalFrozenBuff = 1;
    public const int IncreaseDamageFrozenBuff = 2;
    public const float FrozenTime = 1.5f;

    /// <summary>The multiple of the bolt's damage that shattering ice deals.</summary>
    public const double FrozenBrokenDamageParam = 5;
}
