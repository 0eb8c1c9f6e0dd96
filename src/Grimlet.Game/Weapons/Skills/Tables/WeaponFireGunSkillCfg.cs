namespace Grimlet.Game;

/// <summary>The skills of the flame gun: a bigger flame, which lingers at the top step.</summary>
public static class WeaponFireGunSkillCfg
{
    public static readonly IReadOnlyList<float> BulletScale = [1f, 1f, 1.3f, 2f, 3f, 3f];

    /// <summary>Seconds from one lingering flame to the next.</summary>
    public const float NewFireDtTime = 0.33f;

    public const float NewFireLiveTime = 3f;
    public const float NewFireAtkDtTime = 0.1f;

    /// <summary>The share of the flame's damage that one tick of burning deals.</summary>
    public const double NewFireAtkParam = 0.6f;

    public const float BuffTime = 1f;
}
