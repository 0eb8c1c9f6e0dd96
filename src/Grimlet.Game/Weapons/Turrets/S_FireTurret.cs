namespace Grimlet.Game;

/// <summary>A support turret: it unfolds when told to, fights for a set time, folds up and is gone.</summary>
public sealed class S_FireTurret : DeployingTurret
{
    /// <summary>Seconds that folding up takes.</summary>
    private const float EndedTime = 1.5f;

    /// <summary>The animator of its stand, which stays switched off until the turret folds up.</summary>
    [Tunable] private Animator? m_AnimTurretBase;

    [Bind(".")] private DelayDestroy m_Life = null!;

    /// <summary>Unfolds, and then fights for so many seconds instead of the template's.</summary>
    public void StartBorn(float liveTime)
    {
        m_Life.SetLiveTime(EndedTime + liveTime);
        m_Life.Enabled = false;
        StartBorn();
    }

    public override void SetAtkRange(float atkRange)
    {
        m_AtkRange.Active |= m_Borned;
        base.SetAtkRange(atkRange);
    }

    protected override void OnCreate()
    {
        if (m_Borned)
            Reveal();
        else
            m_AtkRange.Active = false;
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_Life.AddLiveTime(EndedTime);
        m_Life.Enabled = false;
    }

    protected override void TurretBorn()
    {
        base.TurretBorn();
        m_Life.Enabled = true;
        float fightingTime = m_Life.GetLiveTime() - EndedTime;
        DelayCallBack.On(Node, fightingTime, TurretEnded);
        Events.Broadcast(MsgIds.AddFightUICountItem, GameConstVal.WSFireTurret + Ref, GameConstVal.WSFireTurret, fightingTime);
    }

    private void TurretEnded()
    {
        Disarm(GameConstVal.Death);
        m_AnimTurretBase?.Enabled = true;
    }
}
