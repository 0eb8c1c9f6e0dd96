namespace Grimlet.Game;

/// <summary>A flamethrower's fireball. It flies along its y axis, bends over after a while and leaves a fire where it comes down.</summary>
public sealed class FlamethrowerFly : Component
{
    // Each fireball draws its own values between the two of a pair.

    /// <summary>Units a second.</summary>
    [Tunable] public Vector2 TranslateSpeed = new(3f);

    /// <summary>Seconds before the bend begins.</summary>
    [Tunable] public Vector2 RotateDelayTime = new(1f);

    /// <summary>Seconds that it lasts.</summary>
    [Tunable] public Vector2 RotateTime = new(0.8f);

    /// <summary>Its degrees a second.</summary>
    [Tunable] public Vector2 RotateSpeed = new(3f);

    private float m_TranslateSpeed;
    private float m_RotateDelayTime;
    private float m_RotateTime;
    private float m_RotateSpeed;
    private float m_CurTime;
    private double m_Damage;

    public void SetDamage(double damage)
    {
        m_Damage = damage;
        m_TranslateSpeed = Rng.Range(TranslateSpeed.X, TranslateSpeed.Y);
        m_RotateDelayTime = Rng.Range(RotateDelayTime.X, RotateDelayTime.Y);
        m_RotateTime = Rng.Range(RotateTime.X, RotateTime.Y);
        m_RotateSpeed = Rng.Range(RotateSpeed.X, RotateSpeed.Y);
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
    }

    private void InstanceBullet()
    {
        var fire = Global.gApp.gGameCtrl.BulletCache.GetBullet(BulletConfig.Bullet_FlameThrower);
        fire.SetBulletId(WeaponBulletId.Office_flamethrower);
        fire.Init(m_Damage, Node);
        Node.Destroy();
    }
}
