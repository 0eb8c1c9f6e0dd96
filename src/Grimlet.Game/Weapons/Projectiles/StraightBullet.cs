namespace Grimlet.Game;

/// <summary>A projectile that flies along its heading until a wall, a shield or its age ends it. By default it pierces monsters.</summary>
public abstract class StraightBullet : BaseBullet
{
    private Monster? m_BeforeMuzzle;

    protected virtual Vector3 Heading => Node.AxisX;

    protected virtual bool StopsAtWalls => true;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        Launch(damage, firePoint, dtAngleZ, offset);
        m_BeforeMuzzle = StopsAtWalls && FindBeforeMuzzle(firePoint, out var close) ? MonsterOf(close.Collider) : null;
    }

    public override void OnTriggerEnter(Collider other)
    {
        // With the muzzle in a wall, the contact with that wall comes before the one with a monster on this side of it.
        if (m_BeforeMuzzle is { } monster && !IgnoresContacts)
        {
            bool isWall = other.Node.Tag == GameConstVal.MapTag;
            if (isWall || MonsterOf(other) == monster)
                m_BeforeMuzzle = null;
            if (isWall && Aiming.IsLive(monster))
                OnMonster(monster);
        }

        base.OnTriggerEnter(other);
    }

    protected override void OnUpdate()
    {
        if (m_IsInDelayDestroy)
            return;

        if (AgeTo(m_LiveTime))
            OnLifeOver();
        else
            Node.Position += Heading * (m_Speed * BaseScene.GetDtTime());
    }

    protected virtual void OnLifeOver() => Recycle();

    protected override void OnWall()
    {
        PlayHitClip();
        AddHittedWallEffect();
        Recycle();
    }

    protected override void OnMonster(Monster monster) => Strike(monster);

    protected override void OnShield(Collider shield)
    {
        SparkOn(shield);
        Recycle();
    }
}
