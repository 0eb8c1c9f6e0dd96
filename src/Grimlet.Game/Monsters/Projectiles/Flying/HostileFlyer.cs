namespace Grimlet.Game;

/// <summary>A monster's projectile that flies straight along its x axis, and by default bursts on a wall.</summary>
public abstract class HostileFlyer : HostileBullet
{
    /// <summary>The length of this frame on the clock that it flies by.</summary>
    protected virtual float FlightStep => BaseScene.GetDtTime();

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

        float step = FlightStep;
        m_CurTime += step;
        if (m_CurTime < m_LiveTime)
            Node.Position += Node.AxisX * (m_Speed * step);
        else
            Expire();
    }

    protected override void TouchWall() => Burst(ShownPosition);

    protected virtual void Expire() => Vanish();
}
