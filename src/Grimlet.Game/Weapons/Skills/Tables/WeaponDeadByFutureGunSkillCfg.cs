namespace Grimlet.Game;

/// <summary>The skills of the head-shot gun.</summary>
public static class WeaponDeadByFutureGunSkillCfg
{
    /// <summary>A head shot's damage multiple.</summary>
    public static readonly IReadOnlyList<float> DamageParam = [3f, 6f, 9f, 12f, 15f, 15f];

    public const float NormalHeadShotPercent = 0.2f;
    public const float SuperHeadShotPercent = 0.4f;
}
