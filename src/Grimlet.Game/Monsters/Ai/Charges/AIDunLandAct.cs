namespace Grimlet.Game;

/// <summary>Sinks, sends a ridge of earth at the target and comes up where that stops. Between burrows the monster stays put.</summary>
public sealed class AIDunLandAct : BurrowAct
{
    private const string SurfacingEffect = "Prefabs/Effect/enemy/2011_skill01";

    /// <summary>The ridge of earth.</summary>
    [Tunable] public Template BulletPrefab = null!;

    /// <summary>Seconds that sinking takes, and emerging too.</summary>
    [Tunable] public float m_DelayTime = 2.5f;

    protected override string ClosingAnim => MonsterAnim.Idle;

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        FacePlayer();
    }

    /// <summary>The ridge has arrived or hit the hero. A monster that died on the way stays dead.</summary>
    public void ArriveAtDst(Vector3 point)
    {
        if (Step != ActStep.ToPlayer)
            return;

        ShowHealthBar(true);
        m_Monster.SetCollisionEnable(true);
        PlaySkillAnim(MonsterAnim.Skill02);
        SurfaceAt(point);
        Arena.Spawn(SurfacingEffect, point);
    }

    protected override void Begin()
    {
        m_Monster.SetRightBodyType(BodyType.Dynamic);
        PlaySkillAnim(MonsterAnim.Skill02, normalize: 1f);
        SetSpeedSymbol(-1f);
        ShowHealthBar(false);
        Enter(ActStep.DunDi);
    }

    protected override void Run()
    {
        Stop();
        if (m_CurTime < m_DelayTime)
            return;

        if (Step == ActStep.DunDi)
        {
            Enter(ActStep.ToPlayer);
            m_Monster.SetCollisionEnable(false);
            Arena.Spawn<DunDiBullet>(BulletPrefab).Init(1, this, MonsterPosition, GetTargetPos());
        }
        else if (Step == ActStep.DrillOut)
        {
            m_Monster.SetRightBodyType(BodyType.Static);
            Finish();
        }
    }
}
