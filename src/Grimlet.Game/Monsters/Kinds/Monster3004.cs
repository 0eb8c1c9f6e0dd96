namespace Grimlet.Game;

/// <summary>The Hoarder, a bonus target that wanders about, or bolts down the road, and slips away once its time is up.</summary>
public sealed class Monster3004 : RunnerMonster
{
    private const float RoadSpeedFactor = 2.5f;
    private const float UnseenTimeToLeave = 3f;

    /// <summary>Seconds after which it leaves as soon as nobody looks.</summary>
    [Tunable] public float m_LiveTime = 15f;

    [Bind(".")] private AIStrollAct m_StrollAct = null!;

    private float m_CurTime;
    private float m_UnVisibleTime;

    public override void Init(Node player, Wave wave, MonsterItem monsterItem)
    {
        base.Init(player, wave, monsterItem);
        m_CurTime = m_UnVisibleTime = 0f;
        if (Global.gApp.CurScene.IsNormalHandlePass())
        {
            m_StrollAct.Init(player, wave, this);
        }
        else
        {
            m_StrollAct.Enabled = false;
            RunDownTheRoad(RoadSpeedFactor * m_MonsterSpeed, RoadSpeedFactor * m_MonsterSpeed);
        }

        Arena.Scene?.GetWaveMgr().SetHas3004(true);
    }

    /// <summary>On the road its body slides on after its death.</summary>
    public override void SetCollisionEnable(bool enable)
    {
        if (IsOnRoad)
            SetCollidierEnable(enable);
        else
            base.SetCollisionEnable(enable);
    }

    public override void RecycleSelf()
    {
        Global.gApp.CurScene.GetWaveMgr()?.SetHas3004(false);
        base.RecycleSelf();
    }

    public void DeadthByTimeLimit() => LeaveAtOnce(countsAsKill: true);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (InDeath)
            return;

        float dt = BaseScene.GetDtTime();
        m_CurTime += dt;
        if (m_CurTime <= m_LiveTime)
            return;

        m_UnVisibleTime = InCameraView ? 0f : m_UnVisibleTime + dt;
        if (m_UnVisibleTime > UnseenTimeToLeave)
            DeadthByTimeLimit();
    }
}
