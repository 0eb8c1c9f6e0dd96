namespace Grimlet.Game;

/// <summary>A flamethrower's fireball. It flies along its y axis, bends over after a while and leaves a fire where it comes down.</summary>
public sealed class FlamethrowerFly : Component
{
    /// <summary>A fireball whose flight never brings it down goes out after so many seconds.</summary>
    private const float LongestFlight = 10f;

    /// <summary>The least speed.</summary>
    [Tunable] public float TranslateMinSpeed = 3f;

    /// <summary>The greatest speed.</summary>
    [Tunable] public float TranslateMaxSpeed = 3f;

    /// <summary>The earliest that the bend begins.</summary>
    [Tunable] public float RotateMinDelayTime = 1f;

    /// <summary>The latest that it does.</summary>
    [Tunable] public float RotateMaxDelayTime = 1f;

    /// <summary>The shortest that the bend lasts.</summary>
    [Tunable] public float RotateMinTime = 0.8f;

    /// <summary>The longest that it does.</summary>
    [Tunable] public float RotateMaxTime = 0.8f;

    /// <summary>The least degrees a second of the bend.</summary>
    [Tunable] public float RotateMinSpeed = 3f;

    /// <summary>The most degrees a second.</summary>
    [Tunable] public float RotateMaxSpeed = 3f;

    private float m_TranslateSpeed;
    private float m_RotateDelayTime;
    private float m_RotateTime;
    private float m_RotateSpeed;
    private float m_CurTime;
    private double m_Damage;

    public void SetDamage(double damage)
    {
        m_Damage = damage;
        m_TranslateSpeed = Rng.Range(TranslateMinSpeed, TranslateMaxSpeed);
        m_RotateDelayTime = Rng.Range(RotateMinDelayTime, RotateMaxDelayTime);
        m_RotateTime = Rng.Range(RotateMinTime, RotateMaxTime);
        m_RotateSpeed = Rng.Range(RotateMinSpeed, RotateMaxSpeed);
    }

    protected override void OnUpdate()
    {
        float dt = BaseScene.GetDtTime();
        m_CurTime += dt;
        Node.Position += Node.AxisY * (m_TranslateSpeed * dt);
        if (m_CurTime <= m_RotateDelayTime)
            return;

        if (m_CurTime < m_RotateDelayTime + m_RotateTime)
            Node.Rotate(Vector3.UnitX * (m_RotateSpeed * dt));
        if (Node.Position.Z >= 0f)
            InstanceBullet();
        else if (m_CurTime > LongestFlight)
            Node.Destroy();
    }

    private void InstanceBullet()
    {
        var fire = Global.gApp.gGameCtrl.BulletCache.GetBullet(BulletConfig.Bullet_FlameThrower);
        fire.SetBulletId(WeaponBulletId.Office_flamethrower);
        fire.Init(m_Damage, Node);
        Node.Destroy();
    }
}
