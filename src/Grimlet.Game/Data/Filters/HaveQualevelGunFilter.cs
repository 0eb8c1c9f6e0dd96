/*
 * Recounts the owned main guns at each question instead of trusting the event's amount.
 */
namespace Grimlet.Game;

/// <summary>Main guns owned at a step or above: [type, step, count].</summary>
public sealed class HaveQualevelGunFilter : RisingFilter
{
    public override double GetDefault(float[] condition) =>
        Weapons.OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).Count(gun => Weapons.GetWeaponStepMinZero(gun.name) >= condition[1]);

    /// <summary>
    /// A target of 0 is never met, though the base comparison would accept it.
    /// </summary>
    public override bool Filter(float[] condition) => condition[^1] > 0 && base.Filter(condition);

    public override string GetUnfinishTips(float[] condition) => "";

    /// <summary>
    /// A gun reaching step 4 also concerns a condition for step 3.
    /// </summary>
    protected override bool Concerns(float[] condition, float[] param) => param[1] >= condition[1];

    protected override double CampTaskProgress(float[] condition, double current, double amount) => Highest(condition, current);
}
