namespace Grimlet.Game;

/// <summary>Launches salvos of homing missiles, which at the top step leave a lasting injury.</summary>
public sealed class PatriotGun : SalvoGun
{
    protected override string WeaponName => GameConstVal.WPartriotGun;

    protected override float GroupGap => WeaponPatriotGunSkillCfg.ContinueFireDtTime;

    protected override void InitQaulityInfo(int step) => m_BaseCount = WeaponPatriotGunSkillCfg.BaseCount[step];

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Param1 = IsTopStep ? WeaponPatriotGunSkillCfg.DamageVal : 0;
        bullet.Init(damage, firePoint, dtAngleZ, offset);
    }
}
