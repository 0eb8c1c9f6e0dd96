/*
 * Gathers time in Update and passes damage to the monster at each tick, while AiBaseBuff runs out
 * the duration. SetVal runs on the first application and on each accepted reload, so the flames
 * are attached only once.
 */
namespace Grimlet.Game;

/// <summary>Burning: deals its value at every tick.</summary>
public class AiFireBuffA : AiBaseBuff
{
    private float m_DamageTime;

    public override Color Glaze => Color.FromBytes(0xFF, 0x6A, 0x24).WithAlpha(0.22f);

    /// <summary>The name of the flames on the body, if it shows any.</summary>
    protected virtual string? Flames => EffectConfig.Firegun_Hit;

    public override void Update(float dt)
    {
        m_DamageTime += dt;
        // A frame without time never ticks. The surplus carries over: at 0.6 with m_DtTime 0.5,
        // one tick lands and 0.1 remains.
        if (dt > 0f && m_DamageTime >= m_DtTime)
        {
            m_DamageTime -= m_DtTime;
            m_Monster.OnDamage(m_Val * (1f + m_Monster.HeroBuffs.GetNormalFireBuffIncDamage()), WeaponBulletId.FireBuff);
        }

        base.Update(dt);
    }

    protected override void SetVal(double val)
    {
        base.SetVal(Math.Max(val, 0));
        if (m_Effect is not null || Flames is not { } name)
            return;

        m_Effect = Arena.Attach(EffectConfig.EffectPath[name], m_Monster.GetBodyNode());
        m_Effect.LocalScale = m_Monster.EffectScale;
    }
}
