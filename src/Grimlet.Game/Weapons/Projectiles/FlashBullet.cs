namespace Grimlet.Game;

/// <summary>A shot that is there at once: it strikes all that it covers for a moment, and is seen a little longer.</summary>
public abstract class FlashBullet : BaseBullet
{
    /// <summary>The length of its art and collider at scale 1.</summary>
    [Tunable] protected float m_BaseLength = 5.75f;

    private const float ShortestScale = 0.1f;

    protected virtual float SeenFor => m_ShowTime;

    public override void InitBulletPose(double damage, Node firePoint, float dtAngleZ, float offset)
    {
        base.InitBulletPose(damage, firePoint, dtAngleZ, offset);
        if (FindBeforeMuzzle(firePoint, out var close))
            Node.Position = close.Point;
    }

    protected override void OnUpdate()
    {
        if (m_IsInDelayDestroy || !AgeTo(m_EffectTime))
            return;

        Finish();
        Node.Destroy(SeenFor - m_CurTime);
    }

    protected override void OnMonster(Monster monster) => Strike(monster, effectOnBody: true);

    protected bool Cast(int mask, out RayHit hit) => Physics.Raycast(Node.Position.XY(), Node.AxisX.XY(), m_Length, mask, out hit);

    protected void StretchTo(float length) => Node.LocalScale = new Vector3(MathF.Max(ShortestScale, length / m_BaseLength), 1f, 1f);

    protected float DistanceTo(Monster monster) => Vector2.Distance(Node.Position.XY(), monster.Node.Position.XY());

    /// <summary>Sounds and marks the first wall within its reach, and gives the free length before it.</summary>
    protected float ReachWall(Node firePoint)
    {
        if (!Cast(1 << GameConstVal.StaticMapLayer, out var hit))
            return m_Length;

        PlayHitClip();
        if (hit.Collider.Node.Tag != GameConstVal.MonsterTag)
            OnHittedWall(hit.Point.WithZ(firePoint.Position.Z));
        return hit.Distance;
    }
}
