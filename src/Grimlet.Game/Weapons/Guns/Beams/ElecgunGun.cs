/*
 * Takes the place of the base fire timer: FireArc runs every frame and keeps the interval itself,
 * while InitNormalBullet gives each arc the step's chain settings.
 */
namespace Grimlet.Game;

/// <summary>The lightning gun: an arc every frame, and once an interval a real shock that chains.</summary>
public sealed class ElecgunGun : MainGun
{
    protected override string WeaponName => GameConstVal.WElecGun;

    protected override bool LoopsAudio => true;

    protected override void OnUpdate()
    {
        // FireArc checks this too, but MustCallFire would still launch its extra bullet in a
        // frozen frame.
        if (BaseScene.GetDtTime() <= 0f)
            return;

        MustCallFire();
        if (FireArc())
            PlayAudio();
    }

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = WeaponElecGunSkillCfg.LinkMonster[m_RealWpnQuality];
        bullet.Param2 = IsTopStep ? WeaponElecGunSkillCfg.InCreaseDamageCount : 0;
        bullet.Param3 = IsTopStep ? WeaponElecGunSkillCfg.InCreaseDamageParam : 0;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
