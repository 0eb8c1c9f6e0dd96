/*
 * Swaps a normal volley for a special one whenever the shot count kept by MainGun reaches the
 * step's interval.
 */
namespace Grimlet.Game;

/// <summary>The assault rifle. Every few shots it fires a hot round.</summary>
public sealed class AK47Gun : MainGun
{
    protected override string WeaponName => GameConstVal.WAK47;

    protected override void FireVolley()
    {
        // Fire has already counted this shot, so an interval of 3 makes shots 3, 6 and 9 special.
        if (TakeSpecialShot(WeaponAkGunSkillCfg.ExplodeBulletInterval[m_RealWpnQuality]))
            InstanceSuperBullet(IsTopStep ? BulletConfig.Bullet_Ak47_s_Super : BulletConfig.Bullet_Ak47_Super);
        else
            InstanceNormalBullet();
    }

    protected override void InitSuperBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        // Only below the top step is the damage itself multiplied.
        if (IsTopStep)
            bullet.SetExternDamageInfo(WeaponAkGunSkillCfg.MaxNormalHpDamageParam, WeaponAkGunSkillCfg.MaxDamageMultiple);
        else
            damage *= WeaponAkGunSkillCfg.MaxNormalDamageMultiple;
        bullet.ForceAddHitEffect = true;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
