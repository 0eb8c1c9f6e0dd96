/*
 * Hands the hero the pet named by m_PetName for EffectTime seconds, with that name also serving as
 * tally key and countdown icon.
 */
namespace Grimlet.Game;

/// <summary>Brings a second pet.</summary>
public sealed class PetProp : LoanProp
{
    internal const string Slot = "Pet";

    /// <summary>The pet.</summary>
    [Tunable] private GameWeapon m_PetName = GameWeapon.Maniac;

    protected override string TallyName => m_PetName.ToString();

    protected override void Take(Player hero)
    {
        hero.ChangePet(TallyName, EffectTime);
        CountDown(Slot, TallyName, EffectTime);
    }
}
