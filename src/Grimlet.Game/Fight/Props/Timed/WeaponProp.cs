using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>Lends a weapon, in place of the main gun or beside it.</summary>
public sealed class WeaponProp : LoanProp
{
    public const string MainSlot = "Weapon";

    private const string SecondSlot = "SecondWeapon";

    /// <summary>Whether it fires beside the main gun.</summary>
    [Tunable] public bool SecondWeapon;

    /// <summary>The weapon.</summary>
    [Tunable] private GameWeapon m_WamponName = GameWeapon.weapon_firegun;

    protected override string TallyName => m_WamponName.ToString();

    protected override void Take(Player hero)
    {
        if (SecondWeapon)
            hero.ChangeThirdWeapon(TallyName, EffectTime, DamageCoefficient);
        else
            hero.ChangeWeapon(TallyName, EffectTime, DamageCoefficient * LevelGap());
        CountDown(SecondWeapon ? SecondSlot : MainSlot, TallyName, EffectTime);
    }

    /// <summary>
    /// Lifts the gun to the level of the player's own. At its saved level, often 1, it would be a trap in any later pass.
    /// </summary>
    private float LevelGap()
    {
        var armoury = Managers.GetWeaponMgr();
        var gun = Tables.GetItemDataByName(TallyName)!;
        return (float)Math.Max(1, armoury.GetFightConfigAtk(gun, armoury.GetCurMainWeapon()) / armoury.GetFightConfigAtk(gun, TallyName));
    }
}
