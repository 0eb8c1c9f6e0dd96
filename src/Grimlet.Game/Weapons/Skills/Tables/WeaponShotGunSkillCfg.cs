namespace Grimlet.Game;

/// <summary>The skills of the shotgun: more pellets, and a close-range bonus at the top step.</summary>
public static class WeaponShotGunSkillCfg
{
    public static readonly IReadOnlyList<int> CurveCount = [4, 2, 3, 4, 6, 6];
    public const float InCreaseDamageParam = 0.4f;

    /// <summary>Degrees that the pellets share.</summary>
    public const float Angle = 50f;

    /// <summary>The squared distance from the hero within which the bonus applies.</summary>
    public const float IncDamageSqrDis = 9f;
}
