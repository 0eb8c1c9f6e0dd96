namespace Grimlet.Game;

/// <summary>A grenade: it rolls out while its effect bounces, and when the bouncing ends its collider swells into the blast.</summary>
public abstract class GrenadeBullet : BaseBullet
{
    private const float BlastTime = 0.3f;

    /// <summary>The radius of the blast.</summary>
    [Tunable] public float ExplodeRadio = 3f;

    /// <summary>The rebound speed below which it explodes.</summary>
    [Tunable] public float SpeedThreshold = 0.9f;

    /// <summary>Its speed along the ground when thrown.</summary>
    [Tunable] public float HorizontalSpeed = 15f;

    /// <summary>The ground speed that it loses each second; it rolls back once that is used up.</summary>
    [Tunable] public float HorizontalG = 10f;

    /// <summary>Its downward speed when thrown.</summary>
    [Tunable] public float VerticalSpeed = 15f;

    /// <summary>The share of its speed that a rebound keeps.</summary>
    [Tunable] public float VerticalDamp = 0.5f;

    /// <summary>The explosion's effect, which must remove itself.</summary>
    [Tunable] public Template? ExplodEffect;

    /// <summary>A cluster blast.</summary>
    [Tunable] public Template? ExtraBullet;

    /// <summary>Its blasts, its own included.</summary>
    [Tunable] public int ExtraBulletCount;

    private bool m_CanAtk;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        Launch(damage, firePoint, dtAngleZ, offset);
        m_BulletEffect!.Require<BounceTools>().SetBounceInfo(VerticalSpeed, VerticalDamp, SpeedThreshold, firePoint.Position.Z, EndCall);
    }

    protected override void OnUpdate()
    {
        if (m_CanAtk)
            return;

        float dt = BaseScene.GetDtTime();
        m_CurTime += dt;
        Node.Position += Node.AxisX * ((HorizontalSpeed - m_CurTime * HorizontalG) * dt);
    }

    protected override void OnWall()
    {
        HorizontalSpeed = -HorizontalSpeed;
        HorizontalG = -HorizontalG;
    }

    protected override void OnShield(Collider shield) => OnWall();

    protected override void OnMonster(Monster monster)
    {
        if (m_CanAtk)
            Hurt(monster);
    }

    protected abstract void Hurt(Monster monster);

    protected virtual void EndCall()
    {
        m_CanAtk = true;
        m_BulletEffect?.Active = false;

        // Switching the circle off and on lets the monsters that it already touches enter it again.
        var circle = Node.Require<CircleCollider>();
        circle.Enabled = false;
        circle.Radius = ExplodeRadio;
        circle.Enabled = true;

        ExplodEffect?.Instantiate(BulletNode).Position = Node.Position;
        AddExternExplod();
        Node.Destroy(BlastTime);
    }

    private void AddExternExplod()
    {
        for (int i = 1; i < ExtraBulletCount && ExtraBullet is not null; i++)
        {
            var cluster = Projectile.Make<HgrenadeExplode>(ExtraBullet);
            cluster.SetBulletId(m_BulletId);
            cluster.AddExplodeEffect(m_Damage, Node.Position);
        }
    }
}
