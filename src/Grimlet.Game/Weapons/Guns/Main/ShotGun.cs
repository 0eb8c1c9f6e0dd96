/*
 * Fires a fan of pellets whose width comes from the step, and leaves smoke at the muzzle with each
 * volley.
 */
namespace Grimlet.Game;

/// <summary>The shotgun: piercing pellets, which at the top step hit harder close by.</summary>
public sealed class ShotGun : MainGun
{
    protected override string WeaponName => GameConstVal.WShotGun;

    protected override void InitQaulityInfo(int step)
    {
        m_BaseCurve = WeaponShotGunSkillCfg.CurveCount[step];
        // Needs the curve count set just above: twice the curves halve the angle between pellets.
        m_DtAngle = WeaponShotGunSkillCfg.Angle / m_BaseCurve;
    }

    protected override void FireVolley()
    {
        InstanceNormalBullet();
        AddExternFireEffect();
    }

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = IsTopStep ? 1 : 0;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }

    private void AddExternFireEffect()
    {
        // Hangs under the bullet node with the muzzle's pose copied once, so it does not follow
        // the gun.
        var smoke = Global.gApp.gResMgr.InstantiateObj(EffectConfig.Shotgun_Dandao_Beijing, Global.gApp.gBulletNode);
        smoke.Position = Muzzle.Position;
        smoke.Rotation = Muzzle.Rotation;
    }
}
