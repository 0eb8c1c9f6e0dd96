namespace Grimlet.Game;

/// <summary>
/// A charge: locks a direction, shows a lane, and after a wind-up rushes along it at a speed that no status effect changes.
/// </summary>
public abstract class ChargeAct(float skillTime, float distance) : RunAct
{
    /// <summary>The speed of the rush.</summary>
    [Tunable] public float Speed;

    /// <summary>Seconds of wind-up.</summary>
    [Tunable] public float DelayTime = 0.4f;

    /// <summary>Seconds that one charge takes, wind-up included.</summary>
    [Tunable] public float m_SkillTime = skillTime;

    /// <summary>The length of the lane.</summary>
    [Tunable] public float Distance = distance;

    private Vector2 m_LockSpeed;

    protected virtual string Anim => MonsterAnim.Skill01;

    protected virtual string RushEffect => "Prefabs/Effect/enemy/2004_skill01";

    protected virtual bool TurnsToTarget => true;

    /// <summary>The scale of the lane's width.</summary>
    protected virtual float LaneScale => WarningEffect.LaneScaleFor(m_Monster);

    protected override void Begin()
    {
        base.Begin();
        PlaySkillAnim(Anim);
        m_LockSpeed = ToTarget.Normalized() * Speed;
        if (TurnsToTarget)
            FacePlayer();
        Arena.Attach(RushEffect, m_Monster.Node);

        // The lane shows where the rush will go, also when the monster looks elsewhere.
        WarningEffect.Show(WarningEffect.ChargeLane, this, DelayTime, m_SkillTime, Distance, LaneScale).Node.Angle = ToTarget.Angle();
    }

    protected override void Run()
    {
        if (m_CurTime >= m_SkillTime)
            EndCharge();
        else if (m_CurTime > DelayTime)
            RunOn(m_LockSpeed);
        else
            Stop();
    }

    protected virtual void EndCharge() => Finish();
}
