namespace Grimlet.Game;

/// <summary>A bomb that no gun fires: it is put on its spot, waits, shows its effect and then arms the blast on its node.</summary>
public abstract class DelayedBomb : Component
{
    /// <summary>Seconds before anything happens.</summary>
    [Tunable] public float DelayTime;

    /// <summary>The visual that is shown when the delay ends.</summary>
    [Tunable] public Node ExplodEffect = null!;

    /// <summary>Seconds after the delay at which <see cref="OnFuseBurnt"/> runs.</summary>
    protected abstract float FuseTime { get; }

    private float m_CurTime;
    private bool m_IsShown;
    private bool m_IsFuseBurnt;

    public void SetDelayTime(float time) => DelayTime = time;

    /// <summary>The summed parameters of one of the hero's active skills.</summary>
    protected static float[] SkillParams(string key) =>
        FightScene.Current.GetMainPlayerComp().GetPlayerSkillMgr().GetPlayerSkillParam(key)!;

    protected virtual void OnShown()
    {
    }

    protected abstract void OnFuseBurnt();

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        DelayTime -= dt;
        if (DelayTime >= 0 || m_IsFuseBurnt)
            return;

        if (!m_IsShown)
        {
            m_IsShown = true;
            ExplodEffect.Active = true;
            OnShown();
        }
        m_CurTime += dt;
        m_IsFuseBurnt = m_CurTime >= FuseTime;
        if (m_IsFuseBurnt)
            OnFuseBurnt();
    }
}
