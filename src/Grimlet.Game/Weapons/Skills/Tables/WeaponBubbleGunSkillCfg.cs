namespace Grimlet.Game;

/// <summary>The skills of the bubble gun: more bubbles, which leave slowing puddles at the top step.</summary>
public static class WeaponBubbleGunSkillCfg
{
    public static readonly IReadOnlyList<int> BaseCount = [1, 2, 3, 4, 5, 5];
    public const float DecreaseSpeedVal = -0.6f;
    public const float DecreaseSpeedValTime = 0.3f;

    /// <summary>The gap between bubbles, as a share of the fire interval.</summary>
    public const float ContinueFireDtTime = 0.15f;

    public const float BubbleExplodeDamageParam = 0.5f;
    public const float BubbleWaterLiveTime = 3f;
}
