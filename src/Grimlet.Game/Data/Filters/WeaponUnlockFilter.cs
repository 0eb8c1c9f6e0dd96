/*
 * Quests go by the number of weapons owned, while Filter and the tutorial look for the weapon at
 * the target position.
 */
namespace Grimlet.Game;

/// <summary>Weapons owned: [type, item kind, count].</summary>
public sealed class WeaponUnlockFilter : RisingFilter
{
    private const string NthWeaponOnly = "*";

    public override double GetDefault(float[] condition) => Owned(condition).Count();

    /// <summary>
    /// Count 3 asks for index 2; count 0 gives index -1, finds nothing and is not met.
    /// </summary>
    public override bool Filter(float[] condition) => NthOwned(condition) != null;

    public override string GetUnfinishTips(float[] condition) => "";

    /// <summary>
    /// Any parameter but "*" accepts every button.
    /// </summary>
    public override bool JudgeNewbieButton(float[] condition, NewbieGuideItem nConfig, NewbieGuideButton nButton) =>
        nConfig.param != NthWeaponOnly || (NthOwned(condition) is { } weapon && weapon.name == nButton.m_Param);

    private static IEnumerable<ItemItem> Owned(float[] condition) => Weapons.OwnedWeapons((int)condition[1]);

    private static ItemItem? NthOwned(float[] condition) => Owned(condition).ElementAtOrDefault((int)condition[2] - 1);
}
