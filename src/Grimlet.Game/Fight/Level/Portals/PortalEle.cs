/*
 * Runs one portal as a small state machine whose jumps and reopening go through its
 * PortalEleCtrol. The controller calls Init, then DelayInit after a short delay, which opens the
 * portal. While Active, a touch by a node tagged DamageRangeTag asks the controller for a jump; in
 * CountDown its own clock runs and then asks to be reopened. A Frozen portal does neither and
 * waits for the controller to wake it.
 */
namespace Grimlet.Game;

/// <summary>The states of a portal.</summary>
public enum PortalState
{
    None,
    Active,

    /// <summary>It rests after a jump.</summary>
    CountDown,

    /// <summary>It has nowhere to lead.</summary>
    Frozen,
}

/// <summary>One portal of a network. It swirls while it is active.</summary>
public sealed class PortalEle : Component, ITriggerEnter
{
    /// <summary>Seconds that it rests after a jump.</summary>
    [Tunable] private float m_ActiveTime = 10f;

    private PortalEleCtrol m_PortalEleCtrol = null!;
    private PortalState m_PortalState;
    private Particles? m_CurParticleSystem;
    private float m_CurTime;

    public void Init(PortalEleCtrol ctrl)
    {
        m_PortalEleCtrol = ctrl;
        Node.Active = false;
    }

    public void DelayInit()
    {
        Node.Active = true;
        SetProtalState(PortalState.Active);
    }

    public PortalState GetProtalState() => m_PortalState;

    /// <summary>
    /// Each call restarts the clock, so a rest lasts its full m_ActiveTime. The swirl is made on
    /// the first call and then reused.
    /// </summary>
    public void SetProtalState(PortalState state)
    {
        m_PortalState = state;
        m_CurTime = 0f;
        m_CurParticleSystem ??= Global.gApp.gResMgr.InstantiateObj(EffectConfig.Cuansongmen_1, Node).GetInChildren<Particles>();
        if (state == PortalState.Active)
            m_CurParticleSystem?.Play();
        else
            m_CurParticleSystem?.Stop(clear: true);
    }

    public void AddAppearEffect() => Global.gApp.gResMgr.InstantiateObj(EffectConfig.Chuansong_1, Node);

    public void OnTriggerEnter(Collider other)
    {
        if (m_PortalState == PortalState.Active && other.Node.Tag == GameConstVal.DamageRangeTag)
            m_PortalEleCtrol.StartPortal(this);
    }

    protected override void OnUpdate()
    {
        if (m_PortalState != PortalState.CountDown)
            return;

        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime > m_ActiveTime)
            m_PortalEleCtrol.ActiveProtal(this);
    }
}
