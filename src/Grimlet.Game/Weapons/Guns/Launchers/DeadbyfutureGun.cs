namespace Grimlet.Game;

/// <summary>Holds its fire until a monster is in its line, and may score head shots.</summary>
public sealed class DeadbyfutureGun : HeavyGun
{
    private const float SightLength = 20f;

    protected override string WeaponName => GameConstVal.WDeadbyfuture;

    // The sight follows the figure that holds the gun, since the gun itself sways with the animation.
    protected override bool CanFire() => Muzzle.Parent is { } holder
        && Physics.Raycast(holder.Position.XY(), holder.AxisY.XY(), SightLength, GameConstVal.MonsterMask, out _);

    protected override void InitNormalBullet(BaseBullet bullet, double damage, Node firePoint, float dtAngleZ, float offset)
    {
        bullet.Init(damage, firePoint, dtAngleZ, offset);
        bullet.Param1 = WeaponDeadByFutureGunSkillCfg.DamageParam[m_RealWpnQuality];
        bullet.Param2 = IsTopStep
            ? WeaponDeadByFutureGunSkillCfg.SuperHeadShotPercent
            : WeaponDeadByFutureGunSkillCfg.NormalHeadShotPercent;
        bullet.Param3 = IsTopStep ? 1 : 0;
    }
}
