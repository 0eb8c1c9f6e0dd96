namespace Grimlet.Game;

/// <summary>A prop in a ring that turns yellow while the hero works inside it. A vehicle that leaves does not stop the work.</summary>
public abstract class CircleProp : BaseProp, ITriggerEnter, ITriggerExit
{
    /// <summary>Seconds that the work takes.</summary>
    [Tunable] private float m_RecueTime = 3;

    [Bind] private Node m_Yellow = null!;
    [Bind] private Node m_White = null!;

    private bool m_StartRecue;
    private bool m_HasRescue;
    private float m_CurTime;

    protected override bool Scrolls => false;

    public void OnTriggerEnter(Collider other)
    {
        if (IsHeroOrVehicle(other))
            SetWorking(true);
    }

    public void OnTriggerExit(Collider other)
    {
        if (IsHeroOnFoot(other))
            SetWorking(false);
    }

    /// <summary>Shows the share that is done; 1 comes once, with the end.</summary>
    protected abstract void ShowProgress(float ratio);

    protected abstract void OnDone();

    protected override void OnUpdate()
    {
        if (m_HasRescue)
            return;

        m_CurTime = MathF.Max(m_CurTime + (m_StartRecue ? 1 : -1) * BaseScene.GetDtTime(), 0);
        m_HasRescue = m_StartRecue && m_CurTime > 0 && m_CurTime >= m_RecueTime;
        ShowProgress(m_HasRescue ? 1 : Maths.InverseLerp(0, m_RecueTime, m_CurTime));
        if (m_HasRescue)
            OnDone();
    }

    private void SetWorking(bool working)
    {
        m_StartRecue = working;
        m_Yellow.Active = working;
        m_White.Active = !working;
    }
}
