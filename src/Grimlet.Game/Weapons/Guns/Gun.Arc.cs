namespace Grimlet.Game;

// A lightning gun has no fire timer: it draws an arc in every frame, of which one an interval is real and one half way between is a token.
public abstract partial class Gun
{
    private const double TokenDamage = 1;

    private float m_EffectTime;
    private bool m_TokenDue = true;
    private double? m_HarmlessArcDamage;

    /// <summary>The damage of the shot being fired, before any buff.</summary>
    protected double ShotDamage => m_HarmlessArcDamage ?? m_Damage;

    /// <summary>Fires this frame's arc, and tells whether it was the real one and reached something.</summary>
    protected bool FireArc()
    {
        float dt = BaseScene.GetDtTime();
        if (dt <= 0f)
            return false;

        m_CurTime += dt;
        m_EffectTime += dt;
        float interval = GetDtTime();
        bool isReal = m_CurTime >= interval;
        bool isHalfWay = m_EffectTime > interval / 2f;
        if (isReal)
            m_CurTime -= interval;
        else
            m_HarmlessArcDamage = isHalfWay || m_TokenDue ? TokenDamage : 0;
        if (isReal || isHalfWay)
            m_EffectTime = 0f;

        FireLasting(takesShotsSize: true);
        m_HarmlessArcDamage = null;
        m_TokenDue = false;
        return isReal && m_FireBullets.Exists(static arc => arc.LocalScale.X > 0f);
    }
}
