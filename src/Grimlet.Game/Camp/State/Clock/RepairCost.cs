namespace Grimlet.Game;

/// <summary>One material of a repair, and the item that stands in for what is short of it at a price for the whole count.</summary>
public sealed record RepairCost(int ItemId, int Count, int StandInId, int StandInForAll)
{
    /// <summary>How many of the stand-in cover what the player lacks.</summary>
    public int StandInNeeded => (int)Math.Ceiling(Math.Max(0, Count - Held) * StandInForAll / Count);

    /// <summary>
    /// How much of the material is paid beside the stand-in. Upkeep leaves fractions, so rounding never asks for more than is
    /// held.
    /// </summary>
    public double MaterialPaid => Math.Min(Held, Count - Count * StandInNeeded / Math.Max(1, StandInForAll));

    public double Held => Inventory.GetItem(ItemId);

    /// <summary>The price in a building's setting, raised by the repairs that it has had today.</summary>
    public static RepairCost OfActivityBuilding(string priceSetting, int repairsToday)
    {
        float[] factors = GeneralSetting.Floats(GeneralConfigConstVal.CAMP_BEHAVIOR_TAKE_PLUS);
        float factor = factors[Math.Min(repairsToday, factors.Length - 1)];
        int[] price = GeneralSetting.Ints(priceSetting);
        return new RepairCost(price[0], (int)MathF.Ceiling(factor * price[1]), price[2], (int)MathF.Ceiling(factor * price[3]));
    }

    /// <summary>Pays costs that share their stand-in: all of them, or nothing.</summary>
    public static bool TryPay(RepairCost[] costs, int reason)
    {
        var standIn = new ItemDTO(costs[0].StandInId, costs.Sum(cost => cost.StandInNeeded), reason);
        if (Inventory.GetItem(standIn.itemId) < standIn.num)
            return false;

        var payments = costs.Select(cost => new ItemDTO(cost.ItemId, cost.MaterialPaid, reason)).Append(standIn).ToList();
        foreach (var payment in payments.Where(payment => payment.num > 0))
            Inventory.ReduceItem(payment);

        return true;
    }
}
