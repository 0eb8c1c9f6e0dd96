namespace Grimlet.Game;

/// <summary>The light freeze of a critical hit.</summary>
public sealed class AiFrozenBuffD : AiHoldBuff
{
    public override Color Glaze => base.Glaze.WithAlpha(0.4f);

    protected override string EffectName => EffectConfig.Icegrenade_Bingdong_Ruo;

    protected override Node EffectMount => m_Monster.Node;
}
