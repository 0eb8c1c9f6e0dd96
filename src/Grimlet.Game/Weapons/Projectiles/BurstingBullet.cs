namespace Grimlet.Game;

/// <summary>
/// The flying part of a projectile that bursts: beside it, under one root, waits an inactive blast named ExplodeCollision.
/// </summary>
public abstract class BurstingBullet : StraightBullet
{
    protected override Node Root => Holder;

    protected Blast Charge => Root.Child(GameConstVal.ExplodeCollision).Require<Blast>();

    public virtual void OnHitted() => Burst(Node.Position, m_Damage);

    protected override void OnWall() => OnHitted();

    protected override void OnMonster(Monster monster) => OnHitted();

    protected override void OnShield(Collider shield)
    {
    }

    /// <summary>Puts the blast in its place. It goes off at once, so that one that touches nothing is removed too.</summary>
    protected void Burst(Vector3 at, double damage)
    {
        m_IsInDelayDestroy = true;
        var blast = Charge;
        PassOn(blast);
        blast.Node.Position = at;
        blast.Node.Active = true;
        Node.Active = false;
        blast.AddExplodeEffect(damage);
    }
}
