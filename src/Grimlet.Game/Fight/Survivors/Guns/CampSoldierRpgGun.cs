namespace Grimlet.Game;

/// <summary>A soldier's rocket launcher, which can fire in bursts.</summary>
public sealed class CampSoldierRpgGun() : CampSoldierGun(GameConstVal.WS_Soldier05)
{
    private const float HeadStart = 0.8f;

    /// <summary>The rockets in a burst.</summary>
    [Tunable] public int ContinuousFireCount = 1;

    /// <summary>The share of the interval after which the rest of a burst follows, one a frame.</summary>
    [Tunable] public float ContinuousFireDtTimeParam = 0.2f;

    private int m_CurFireCount;

    public override void Init(FightWeaponMgr? mgr)
    {
        base.Init(mgr);
        m_CurFireCount = 0;
        m_CurTime = HeadStart * m_DtTime;
    }

    protected override void Fire()
    {
        if (m_CurFireCount == 0)
            m_CurFireCount = ContinuousFireCount;
        FireImp();
    }

    /// <summary>The soldier switches the gun on for each target, which must not cost the first rocket its head start.</summary>
    protected override void OnEnable()
    {
        FirstShotDtOffset = HeadStart * m_DtTime;
        base.OnEnable();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_CurFireCount >= 1 && m_CurTime > GetDtTime() * ContinuousFireDtTimeParam && BaseScene.GetDtTime() > 0)
            FireImp();
    }

    private void FireImp()
    {
        m_CurFireCount--;
        base.Fire();
    }
}
