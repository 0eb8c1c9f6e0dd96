namespace Grimlet.Game;

/// <summary>
/// The gun of a rescue soldier. Its interval comes from an item record, its damage from the pass's column of the same name.
/// </summary>
public abstract class CampSoldierGun(string itemName) : Gun
{
    public override void Init(FightWeaponMgr? mgr)
    {
        base.Init(mgr);
        InitDamage();
    }

    protected override void InitDamage()
    {
        m_DtTime = Tables.GetItemDataByName(itemName)!.dtime;
        m_Damage = Global.gApp.CurScene.GetGunPassDataItem().Column<double[]>(itemName)![0];
    }

    protected override void Fire()
    {
        base.Fire();
        FireVolley();
    }

    protected virtual void FireVolley() => InstanceNormalBullet();
}
