namespace Grimlet.Game;

/// <summary>A pickup that lends the hero something for a while, which the HUD counts down. It cannot be taken from a vehicle.</summary>
public abstract class LoanProp : TimedProp
{
    /// <summary>Seconds that the loan lasts.</summary>
    [Tunable] public float EffectTime = 5;

    protected override bool AcceptsVehicle => false;

    /// <summary>Tallies the pickup and starts the countdown in the HUD's slot of that key.</summary>
    protected void CountDown(string slot, string itemName, float seconds)
    {
        Tally();
        Events.Broadcast(MsgIds.AddFightUICountItem, slot, itemName, seconds);
    }
}
