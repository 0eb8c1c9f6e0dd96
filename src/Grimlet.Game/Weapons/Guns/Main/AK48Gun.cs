namespace Grimlet.Game;

/// <summary>A silent practice gun of fixed damage.</summary>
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
