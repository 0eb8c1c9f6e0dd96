namespace Grimlet.Game;

/// <summary>A timed status effect on a monster.</summary>
public abstract class AiBaseBuff
{
    protected Monster m_Monster = null!;
    protected AiBuffMgr m_BuffMgr = null!;
    protected double m_Val;

    /// <summary>Seconds between its ticks.</summary>
    protected float m_DtTime;

    /// <summary>Its own visual, which goes with it.</summary>
    protected Node? m_Effect;

    private AiBuffType m_BuffId;
    private float m_Duration;
    private float m_CurTime;

    /// <summary>The colour that it lays over the model, by as much as its alpha.</summary>
    public virtual Color Glaze => default;

    public double GetVal() => m_Val;

    public void Init(Monster monster, AiBuffMgr buffMgr, float duration, AiBuffType buffId, double val, float dtTime)
    {
        m_Monster = monster;
        m_BuffMgr = buffMgr;
        m_BuffId = buffId;
        Reload(duration, val, dtTime);
    }

    /// <summary>It is applied again: its time starts afresh.</summary>
    public virtual void Reload(float duration, double val, float dtTime)
    {
        m_Duration = duration;
        m_DtTime = dtTime;
        m_CurTime = 0f;
        SetVal(val);
    }

    public virtual void Update(float dt)
    {
        m_CurTime += dt;
        if (m_CurTime >= m_Duration)
            m_BuffMgr.RemoveBuff(m_BuffId);
    }

    /// <summary>Undoes what it did; it is no longer listed by now.</summary>
    public virtual void Destroy() => m_Effect.OrNull()?.Destroy();

    protected virtual void SetVal(double val) => m_Val = val;
}
