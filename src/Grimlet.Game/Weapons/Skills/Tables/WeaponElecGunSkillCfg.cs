namespace Grimlet.Game;

/// <summary>The skills of the lightning gun: longer chains, which overload at the top step.</summary>
public static class WeaponElecGunSkillCfg
{
    public static readonly IReadOnlyList<int> LinkMonster = [1, 2, 3, 5, 7, 7];

    /// <summary>Monsters in a chain, the struck one included, from which it overloads.</summary>
    public const float InCreaseDamageCount = 4f;

    public const float InCreaseDamageParam = 1f;
}
