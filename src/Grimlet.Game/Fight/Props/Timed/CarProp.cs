namespace Grimlet.Game;

/// <summary>Puts the hero in a vehicle.</summary>
public sealed class CarProp : LoanProp
{
    internal const string Slot = "Carrier";

    /// <summary>The vehicle.</summary>
    [Tunable] public Template MCarNode = null!;

    /// <summary>The item whose icon the HUD counts down.</summary>
    [Tunable] public string ItemName = GameConstVal.WCarrier;

    /// <summary>The vehicle's speed.</summary>
    [Tunable] public float MoveSpeed = 10;

    protected override void Take(Player hero)
    {
        hero.SetCarrier(MCarNode.Instantiate(), EffectTime, MoveSpeed, DamageCoefficient);
        CountDown(Slot, ItemName, EffectTime);
    }
}
