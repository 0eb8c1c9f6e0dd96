/*
 * Sorts each touch by the pass type that init stored: a normal pass deals damage through
 * OnHitByCarrier, any other calls HitDeadth whatever the speed. Subclasses supply the damage and
 * the bullet id. Until init runs there is no body and the pass counts as normal, so a touch does
 * nothing.
 */
namespace Grimlet.Game;

/// <summary>
/// A vehicle's ram. It hurts the monsters it touches while the vehicle moves, and in the vehicle pass kills them outright.
/// </summary>
public abstract class BaseCarrierWeapon : Component, ITriggerEnter
{
    private const float MovingSpeedSqr = 0.2f;

    private double m_Damage;
    private Body? m_ParentRigidbody2D;
    private bool m_InNormalPass = true;

    protected abstract WeaponBulletId BulletId { get; }

    public virtual void init(float damageCoefficient)
    {
        var scene = Global.gApp.CurScene;
        // Starts at the parent, so a body on the ram itself is not taken for the vehicle's.
        m_ParentRigidbody2D = Node.Parent?.GetInParents<Body>();
        m_InNormalPass = scene.IsNormalHandlePass();
        m_Damage = DamageOf(scene.GetGunPassDataItem(), damageCoefficient);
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

    public void NormalHittedMonoster(Collider collision)
    {
        // The limit is a squared speed, about 0.45 unsquared; without a body the comparison is
        // false.
        if (m_ParentRigidbody2D?.Velocity.LengthSquared() > MovingSpeedSqr)
            collision.Node.GetInParents<Monster>()?.OnHitByCarrier(m_Damage, BulletId);
    }

    public void HitDeadthInCarMode(Collider collision) => collision.Node.GetInParents<Monster>()?.HitDeadth();

    protected abstract double DamageOf(GunsPass_dataItem row, float damageCoefficient);
}
