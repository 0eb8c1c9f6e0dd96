namespace Grimlet.Game;

/// <summary>The skills of the fire crossbow: burning bolts that slow; at the top step the burning drop fire.</summary>
public static class WeaponFirecrossbowGunSkillCfg
{
    public static readonly IReadOnlyList<float> FireBuffDecreaseSpeed = [-0.1f, -0.2f, -0.3f, -0.4f, -0.5f, -0.5f];
    public const float DeCreaseSpeedTime = 3f;
    public const int NormalFireBuff = 1;
    public const int FireFireBuff = 2;
    public const float FireBuffTime = 3f;
    public const float FireBuffDamageParam = 0.3f;
    public const float FireBuffDamageDtTime = 0.1f;

    /// <summary>Seconds from one dropped fire to the next.</summary>
    public const float GenerateFireBuffBFireBulletDt = 0.6f;

    public const float FireBuffBFireBulletDamageParam = 1f;
    public const float FireBuffBFireBulletLiveTime = 3f;
    public const float FireBuffBFireBulletDamageDtTime = 0.1f;
}
