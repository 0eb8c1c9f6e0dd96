namespace Grimlet.Game;

/// <summary>The wind lord's whirlwind: a lasting area that follows its wandering effect and hurts in a rhythm.</summary>
public sealed class WindLordSuperBullet : AreaBullet
{
    private static readonly Vector3 s_away = new(1000f, 1000f, 0f);

    /// <summary>What is seen of it: a child that moves on its own.</summary>
    [Tunable] public Node EffectNode = null!;

    /// <summary>Seconds of one beat.</summary>
    [Tunable] private float m_Tick = 0.5f;

    /// <summary>The time in each beat after which it leaves and returns.</summary>
    [Tunable] private float m_Break = 0.4f;

    private bool m_Out;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        InitImp();
        m_Damage = damage * DamageCoefficient;
        JoinBullets();
        Node.Position = firePoint.Position;
        InitBulletEffect(Node, true);
        EffectNode.SetParent(BulletNode, keepWorldPose: true);
        EffectNode.GetOrAdd<DelayDestroy>().SetLiveTime(m_LiveTime);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (m_IsInDelayDestroy || BaseScene.GetDtTime() <= 0f || !EffectNode.IsAlive())
            return;

        bool leaves = !m_Out && m_CurTime % m_Tick > m_Break;
        if (leaves || m_Out)
            Node.Position = leaves ? s_away : EffectNode.Position;
        m_Out = leaves;
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Pos(GetDamage(monster), Node);
        AddHittedEffect(monster);
    }
}
