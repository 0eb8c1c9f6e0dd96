namespace Grimlet.Game;

/// <summary>A mount that speeds the hero up and sends out rings of frost.</summary>
public sealed class SnowleopardGun : SecondGun
{
    /// <summary>The share added to the hero's speed.</summary>
    [Tunable] private float m_AddMoveSpeed = 0.5f;

    /// <summary>Where the rings start.</summary>
    [Bind("fire")] private Node m_Fire = null!;

    [Bind("Model")] private Animator m_Animator = null!;

    private string m_Gait = GameConstVal.Idle;

    protected override string WeaponName => GameConstVal.WWeapoSnowleopard;

    public override void Init(FightWeaponMgr? mgr)
    {
        base.Init(mgr);
        Hero.AddSpeed(m_AddMoveSpeed);
        FirePoint = m_Fire;
    }

    // Its own cooldown runs on the same timer as the usual step, and always by the unstepped interval.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        RunFireTimer(m_WeaponItem.dtime);

        string gait = Hero.Idle ? GameConstVal.Idle : GameConstVal.Run;
        if (m_Gait != gait)
            m_Animator.Play(m_Gait = gait);
    }
}
