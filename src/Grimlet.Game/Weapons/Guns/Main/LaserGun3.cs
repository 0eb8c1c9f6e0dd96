namespace Grimlet.Game;

/// <summary>The sniper rifle. Every few shots it fires a heavy one, which at the top step may kill outright.</summary>
public sealed class LaserGun3 : MainGun
{
    protected override string WeaponName => GameConstVal.WAwp;

    protected override void FireVolley()
    {
        if (TakeSpecialShot(WeaponAwpGunSkillCfg.ExpodeBulletInterval[m_RealWpnQuality]))
            InstanceSuperBullet(IsTopStep ? BulletConfig.Bullet_Awp_Superl_Super : BulletConfig.Bullet_Awp_Normal_Super);
        else
            InstanceNormalBullet();
    }

    protected override void InitSuperBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = IsTopStep ? WeaponAwpGunSkillCfg.KillBRate : 0;
        bullet.ForceAddHitEffect = true;
        bullet.Init(damage * WeaponAwpGunSkillCfg.ExpodeBulletDamageParam, firePoint, dtAngleZ, offset);
    }
}
