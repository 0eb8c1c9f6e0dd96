namespace Grimlet.Game;

/// <summary>A timed modifier on the hero. It only holds up to three values; <see cref="BuffMgr"/> gives them their meaning.</summary>
public abstract class BaseBuff
{
    protected Player m_Player = null!;
    protected float m_Val;
    protected float m_Val2;
    protected float m_Val3;

    private BuffMgr m_BuffMgr = null!;
    private int m_BuffId;
    private float m_Duration;
    private float m_CurTime;
    private Node? m_Particle;

    public virtual void Init(Player player, BuffMgr buffMgr, float duration, int buffId, float val = 0, float val2 = 0, float val3 = 0)
    {
        m_Player = player;
        m_BuffMgr = buffMgr;
        m_BuffId = buffId;
        m_Duration = duration;
        m_CurTime = 0;
        (m_Val, m_Val2, m_Val3) = (val, val2, val3);
    }

    /// <summary>The buff is given again, which never cuts it short. A subclass says what becomes of the new values.</summary>
    public virtual void Reload(float duration, float val, float val2, float val3)
    {
        m_Duration = MathF.Max(duration, m_Duration - m_CurTime);
        m_CurTime = 0;
    }

    public virtual void Update(float dt)
    {
        m_CurTime += dt;
        if (m_CurTime >= m_Duration)
            m_BuffMgr.RemoveBuff(this);
    }

    public virtual void Destroy() => m_Particle?.Destroy();

    public void CreateParticle(Template? template)
    {
        m_Particle?.Destroy();
        m_Particle = template?.Instantiate(m_Player.EffectNode);
    }

    public int GetBuffId() => m_BuffId;

    public float GetVal() => m_Val;

    public float GetVal2() => m_Val2;

    public float GetVal3() => m_Val3;

    /// <summary>Keeps the larger first value and replaces the other two.</summary>
    public void SetVal(float val, float val2, float val3) => (m_Val, m_Val2, m_Val3) = (MathF.Max(m_Val, val), val2, val3);

    public void AddVal(float val, float val2, float val3) => (m_Val, m_Val2, m_Val3) = (m_Val + val, m_Val2 + val2, m_Val3 + val3);
}
