namespace Grimlet.Game;

/// <summary>The skills of the scatter gun: a fan, and extra damage at the top step.</summary>
public static class WeaponScatterGunSkillCfg
{
    public static readonly IReadOnlyList<int> BaseBulletCurve = [4, 4, 5, 6, 7, 7];
    public const double MaxDamageMultiple = 2;

    /// <summary>The share of a monster's health that caps the extra damage.</summary>
    public const double MaxHpDamageParam = 0.07;
}
