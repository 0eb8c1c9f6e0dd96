namespace Grimlet.Game;

/// <summary>What a core's next level takes from this player. Premium currency tops it up if all that is missing has a price.</summary>
public sealed class CoreBill
{
    private const int Reason = BehaviorTypeConstVal.OPT_WEAPONCORE_LEVEL_UP;

    public CoreBill(int[] cost)
    {
        Needed = Inventory.DealItems(cost, Reason) ?? [];
        var lacking = Needed.FindAll(item => Held(item) < item.num);
        if (lacking.TrueForAll(item => UnitPrice(item) > 0))
            TopUp = lacking.Sum(item => Math.Floor(UnitPrice(item) * (item.num - Held(item))));

        var held = Needed.Select(item => new ItemDTO(item.itemId, Math.Min(item.num, Held(item)), Reason));
        Payment = TopUp > 0 ? [.. held, new ItemDTO(SpecialItemIdConstVal.VEX, TopUp, Reason)] : Needed;
    }

    public List<ItemDTO> Needed { get; }

    public double TopUp { get; }

    public bool IsAffordable => Payment.TrueForAll(Inventory.CanReduce);

    private List<ItemDTO> Payment { get; }

    /// <summary>Takes all of it, or takes nothing and says what is short.</summary>
    public bool Pay()
    {
        var payment = Payment.FindAll(item => item.num > 0);
        if (payment.Find(item => !Inventory.CanReduce(item)) is not { } missing)
            return payment.Count > 0 && Inventory.ReduceItem(payment);

        FloatingTip.ShowShortOf(missing.itemId);
        return false;
    }

    private static double Held(ItemDTO item) => Math.Floor(Inventory.GetItem(item.itemId));

    private static double UnitPrice(ItemDTO item) => Tables.GetWpnCoreChipToDiamond(item.itemId);
}
