namespace Grimlet.Game;

/// <summary>A silenced gun that is only ever lent: it has no levels, and whoever lends it scales its damage.</summary>
public sealed class AK48Gun : Gun
{
    private const double Damage = 2;

    public override void Init(FightWeaponMgr? mgr)
    {
        base.Init(mgr);
        InitDamage();
    }

    protected override void InitDamage() => m_Damage = Damage;

    protected override void Fire() => InstanceNormalBullet();
}
