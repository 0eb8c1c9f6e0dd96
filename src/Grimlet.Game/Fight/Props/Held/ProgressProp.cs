namespace Grimlet.Game;

/// <summary>A prop of an objective that the hero has to stand on for a while. Stepping off lets the progress run down again.</summary>
public abstract class ProgressProp : BaseProp, ITriggerEnter, ITriggerExit
{
    /// <summary>Seconds that it takes.</summary>
    [Tunable] private float m_ActiveTime = 2;

    [Bind] private PropGauge m_ProgressNode = null!;

    private float m_CurTime;
    private int m_Symbole;

    public void OnTriggerEnter(Collider other)
    {
        if (IsHeroOrVehicle(other))
            m_Symbole = 1;
    }

    public void OnTriggerExit(Collider other)
    {
        if (IsHeroOrVehicle(other))
            m_Symbole = -1;
    }

    protected abstract void OnDone();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        m_CurTime = MathF.Max(m_CurTime + BaseScene.GetDtTime() * m_Symbole, 0);
        if (m_CurTime >= m_ActiveTime)
        {
            m_Collider?.Enabled = false;
            Enabled = false;
            BroadGainProp();
            OnDone();
            return;
        }
        if (m_CurTime > 0 && !m_ProgressNode.Node.Active)
            BroadCollectingProp();
        m_ProgressNode.Show(m_CurTime / m_ActiveTime);
    }
}
