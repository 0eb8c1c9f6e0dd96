/*
 * Inherits its hold from AiHoldBuff, without a tint and with EffectMount on GetHpNode().
 */
namespace Grimlet.Game;

/// <summary>A stun.</summary>
public sealed class AiDizzBuff : AiHoldBuff
{
    public override Color Glaze => default;

    protected override string EffectName => EffectConfig.DizzEffect;

    protected override Node EffectMount => m_Monster.GetHpNode();
}
