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

    /// <summary>A hero whose gun is bound to him leaves other main guns lying.</summary>
    protected override bool CanTake(Player hero) => SecondWeapon || !hero.GetWeaponMgr().SpecialSkinMainGun();

    protected override void Take(Player hero)
    {
        if (SecondWeapon)
            hero.ChangeThirdWeapon(TallyName, EffectTime, DamageCoefficient);
        else
            hero.ChangeWeapon(TallyName, EffectTime, DamageCoefficient);
        CountDown(SecondWeapon ? SecondSlot : MainSlot, TallyName, EffectTime);
    }
}
