/*
 * Hits repeatedly by moving the hit area away and back, since only a fresh contact counts. OnStart
 * reads the interval, and Step then moves the area by one running timer.
 */
namespace Grimlet.Game;

/// <summary>A trap that hits whoever stays in it again and again, at its item's interval.</summary>
public abstract class PulsingPitfall(string effectPath) : Pitfall
{
    private const float AwayTime = 0.1f;

    protected Particles? m_Effect;
    private float m_DtTimeMin;
    private float m_NewCurTime;

    public override void SetMeshRenderEnable(bool show)
    {
        base.SetMeshRenderEnable(show);
        if (show)
            m_Effect ??= Global.gApp.gResMgr.InstantiateObj(effectPath, Root).GetInChildren<Particles>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_DtTimeMin = PetDamage.ItemOf(ItemName).dtime;
    }

    protected override void Step()
    {
        m_NewCurTime += BaseScene.GetDtTime();
        // With an interval of 0.5 the area is home up to 0.5 s, away until the timer passes 0.6,
        // then home again in that same frame.
        if (m_NewCurTime > m_DtTimeMin + AwayTime)
            m_NewCurTime = 0f;
        SetHome(m_NewCurTime <= m_DtTimeMin);
    }

    protected override void Hurt(Monster monster)
    {
        base.Hurt(monster);
        if (monster.CheckCanAddHittedEffect())
            Attach(GetHittedEnemyEffect(), monster.Node);
    }
}
