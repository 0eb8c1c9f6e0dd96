namespace Grimlet.Game;

/// <summary>The wyvern's cold fire.</summary>
public sealed class WinterFireBuff : AiFireBuffA
{
    /// <summary>The share of the wyvern's hit that one tick deals.</summary>
    public const double DamageShare = 0.2;

    public const float TickTime = 0.5f;

    public override Color Glaze => Color.FromBytes(0x5A, 0xC8, 0xFF).WithAlpha(0.22f);

    protected override string? Flames => EffectConfig.Winterwyvern_Hit;
}
