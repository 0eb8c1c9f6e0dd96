namespace Grimlet.Game;

/// <summary>
/// A vehicle's ram. It hurts the monsters it touches while the vehicle moves, and in the vehicle pass kills them outright.
/// </summary>
public abstract class BaseCarrierWeapon : Component, ITriggerEnter, ITriggerStay, ITriggerExit
{
    private const float MovingSpeedSqr = 0.2f;

    /// <summary>Monsters that walked up to the standing vehicle. They are rammed when it drives off.</summary>
    private readonly HashSet<Collider> m_Crowding = [];

    private double m_Damage;
    private Body? m_ParentRigidbody2D;
    private bool m_InNormalPass = true;

    protected abstract WeaponBulletId BulletId { get; }

    private bool IsMoving => m_ParentRigidbody2D?.Velocity.LengthSquared() > MovingSpeedSqr;

    public virtual void init(float damageCoefficient)
    {
        var scene = Global.gApp.CurScene;
        m_ParentRigidbody2D = Node.Parent?.GetInParents<Body>();
        m_InNormalPass = scene.IsNormalHandlePass();
        m_Damage = scene.GetGunPassDataItem() is { } row ? DamageOf(row, damageCoefficient) : 0;
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Node.Tag != GameConstVal.MonsterTag)
            return;

        if (m_InNormalPass)
            NormalHittedMonoster(other);
        else
            HitDeadthInCarMode(other);
    }

    public void OnTriggerStay(Collider other)
    {
        if (IsMoving && m_Crowding.Contains(other))
            NormalHittedMonoster(other);
    }

    public void OnTriggerExit(Collider other) => m_Crowding.Remove(other);

    public void NormalHittedMonoster(Collider collision)
    {
        if (!IsMoving)
        {
            m_Crowding.Add(collision);
            return;
        }

        m_Crowding.Remove(collision);
        collision.Node.GetInParents<Monster>()?.OnHitByCarrier(m_Damage, BulletId);
    }

    public void HitDeadthInCarMode(Collider collision) => collision.Node.GetInParents<Monster>()?.HitDeadth();

    protected abstract double DamageOf(GunsPass_dataItem row, float damageCoefficient);
}
