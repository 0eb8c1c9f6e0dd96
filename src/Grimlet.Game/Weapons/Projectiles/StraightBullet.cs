namespace Grimlet.Game;

/// <summary>A projectile that flies along its heading until a wall, a shield or its age ends it. By default it pierces monsters.</summary>
public abstract class StraightBullet : BaseBullet
{
    protected virtual Vector3 Heading => Node.AxisX;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f) =>
        Launch(damage, firePoint, dtAngleZ, offset);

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
