namespace Grimlet.Game;

/// <summary>A freeze or a stun: the monster, its animation and its acts stand still, and nothing pushes it.</summary>
public abstract class AiHoldBuff : AiBaseBuff
{
    private EffectNode? m_HoldEffect;

    public override Color Glaze => Color.FromBytes(0x9C, 0xE4, 0xFF).WithAlpha(0.5f);

    /// <summary>The pooled effect that shows it.</summary>
    protected virtual string EffectName => EffectConfig.Icegrenade_Bingdong;

    protected virtual Node EffectMount => m_Monster.GetBodyNode();

    protected virtual bool CanShowEffect => true;

    public override void Destroy()
    {
        if (!m_BuffMgr.HasSkillBrokenBuff())
            m_Monster.ResetStaticByRigidProp();
        m_Monster.SetAnimSpeedByFrozen(m_BuffMgr.GetAnimFactor());
        m_HoldEffect?.Stop();
    }

    protected override void SetVal(double val)
    {
        base.SetVal(val);
        m_Monster.SetAnimSpeedByFrozen(0f);
        m_Monster.SetStaticByRigidProp();
        if (m_HoldEffect is not null || !CanShowEffect)
            return;

        m_HoldEffect = Arena.HoldPooled(EffectName, EffectMount);
        m_HoldEffect?.Node.LocalScale = m_Monster.EffectScale / EffectMount.LocalScale;
    }
}
