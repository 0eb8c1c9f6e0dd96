namespace Grimlet.Game;

/// <summary>A second weapon that follows each shot with a few more.</summary>
public abstract class BurstGun : SecondGun
{
    /// <summary>Volleys in a burst.</summary>
    [Tunable] public int ContinuousFireCount = 1;

    /// <summary>The gap between them, as a share of the fire interval.</summary>
    [Tunable] public float ContinuousFireDtTimeParam = 0.2f;

    private int m_CurFireCount;
    private float m_NewCurTime;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        m_NewCurTime += BaseScene.GetDtTime();
        float gap = GetDtTime() * ContinuousFireDtTimeParam;
        if (m_CurFireCount < 1 || m_NewCurTime <= gap)
            return;

        m_NewCurTime -= gap;
        Fire();
    }

    protected override void Fire()
    {
        if (m_CurFireCount == 0)
        {
            m_NewCurTime = 0f;
            m_CurFireCount = ContinuousFireCount;
        }

        m_CurFireCount--;
        base.Fire();
    }
}
