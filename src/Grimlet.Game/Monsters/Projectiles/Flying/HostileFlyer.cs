namespace Grimlet.Game;

/// <summary>A monster's projectile that flies straight along its x axis, and by default bursts on a wall.</summary>
public abstract class HostileFlyer : HostileBullet
{
    /// <summary>The clock that its life counts.</summary>
    protected virtual float LifeStep => BaseScene.GetDtTime();

    public override void Init(double damage, Node firePoint, float dtAngleZ, float offset, float atkRange)
    {
        InitImp();
        InitBulletPose(damage, firePoint, dtAngleZ, 0f);
        InitBulletEffect(firePoint, true);
    }

    protected override void OnUpdate()
    {
        if (m_IsInDelayDestroy)
            return;

        m_CurTime += LifeStep;
        if (m_CurTime < m_LiveTime)
            Node.Position += Node.AxisX * (m_Speed * BaseScene.GetDtTime());
        else
            Expire();
    }

    protected override void TouchWall() => Burst(ShownPosition);

    protected virtual void Expire() => Vanish();
}
