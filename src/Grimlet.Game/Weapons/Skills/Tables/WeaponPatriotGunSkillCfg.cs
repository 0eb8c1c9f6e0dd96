namespace Grimlet.Game;

/// <summary>The skills of the missile launcher: bigger salvos, which leave a lasting injury at the top step.</summary>
public static class WeaponPatriotGunSkillCfg
{
    public static readonly IReadOnlyList<int> BaseCount = [1, 2, 3, 4, 5, 5];
    public const float PatrotUnjuryTime = 9999f;

    /// <summary>The share of extra damage taken that each blast adds.</summary>
    public const float DamageVal = 0.8f;

    public const float MaxDamageVal = 3f;

    /// <summary>Seconds between the missiles of a salvo.</summary>
    public const float ContinueFireDtTime = 0.15f;
}
