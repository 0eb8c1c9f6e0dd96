namespace Grimlet.Game;

/// <summary>The skills of the sniper rifle: every few shots a heavy one, which may kill outright at the top step.</summary>
public static class WeaponAwpGunSkillCfg
{
    /// <summary>Shots from one heavy shot to the next; below 1, never.</summary>
    public static readonly IReadOnlyList<int> ExpodeBulletInterval = [-1, 10, 8, 6, 4, 4];

    public const float ExpodeBulletDamageParam = 3f;

    /// <summary>The chance of an outright kill, in percent.</summary>
    public const float KillBRate = 45f;
}
