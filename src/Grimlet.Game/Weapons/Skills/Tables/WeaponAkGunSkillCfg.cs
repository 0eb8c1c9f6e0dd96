namespace Grimlet.Game;

/// <summary>The skills of the assault rifle: every few shots a hot round.</summary>
public static class WeaponAkGunSkillCfg
{
    /// <summary>Shots from one hot round to the next; below 1, never.</summary>
    public static readonly IReadOnlyList<int> ExplodeBulletInterval = [-1, 12, 10, 8, 6, 6];

    /// <summary>A hot round's damage multiple below the top step.</summary>
    public const double MaxNormalDamageMultiple = 4;

    /// <summary>The share of a monster's health that caps the top step's extra damage; 0 leaves it uncapped.</summary>
    public const double MaxNormalHpDamageParam = 0;

    /// <summary>The top step's extra damage, as a multiple of the round's.</summary>
    public const double MaxDamageMultiple = 10;
}
