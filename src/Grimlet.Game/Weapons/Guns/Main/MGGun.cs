namespace Grimlet.Game;

/// <summary>The machine gun: a wall of bullets side by side.</summary>
public sealed class MGGun : MainGun
{
    protected override string WeaponName => GameConstVal.WMG;

    protected override void InitQaulityInfo(int step) => m_BaseCount = WeaponMGGunSkillCfg.BaseBulletCount[step];
}
