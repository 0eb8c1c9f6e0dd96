namespace Grimlet.Game;

/// <summary>The skills of the machine gun: bullets side by side.</summary>
public static class WeaponMGGunSkillCfg
{
    public static readonly IReadOnlyList<int> BaseBulletCount = [4, 4, 5, 6, 7, 7];
}
