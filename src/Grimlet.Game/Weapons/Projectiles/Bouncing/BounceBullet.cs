namespace Grimlet.Game;

/// <summary>A bullet that ends at its first monster and leaves a charge there, which jumps on <c>Param1</c> times.</summary>
public sealed class BounceBullet : StraightBullet
{
    /// <summary>The charge.</summary>
    [Tunable] public Template BouncePopBullet = null!;

    protected override void OnMonster(Monster monster)
    {
        Strike(monster);
        var charge = Projectile.Make<BouncePopBullet>(BouncePopBullet);
        charge.SetBulletId(m_BulletId);
        charge.Init(monster, m_Damage, (int)Param1);
        Recycle();
    }
}
