namespace Grimlet.Game;

/// <summary>The skills of the bounce gun: more bounces, and bursts at the top step.</summary>
public static class WeaponBounceGunSkillCfg
{
    public static readonly IReadOnlyList<int> BounceTimes = [1, 2, 4, 6, 8, 8];
    public const int ContinueFireTimes = 2;

    /// <summary>The gap within a burst, as a share of the fire interval.</summary>
    public const float ContinueFireDtTime = 0.35f;
}
