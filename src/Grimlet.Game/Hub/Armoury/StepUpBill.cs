namespace Grimlet.Game;

/// <summary>What a gun's step-up takes from this player: the materials held, and premium currency for those that are not.</summary>
public sealed class StepUpBill(List<ItemDTO> materials)
{
    private const int TipLacksPremium = 5427;

    public double Shortfall => materials.Sum(material => Missing(material) * Tables.GetWpnChipToDiamond(material.itemId));

    public bool LacksPremium => Inventory.GetItem(SpecialItemIdConstVal.VEX) < Shortfall;

    /// <summary>A missing material that premium currency cannot replace.</summary>
    public ItemDTO? Irreplaceable => materials.Find(material => Missing(material) > 0 && Tables.GetWpnChipToDiamond(material.itemId) <= 0);

    public bool IsAffordable => !LacksPremium && Irreplaceable is null;

    /// <summary>Takes all of it, or takes nothing and says what is short.</summary>
    public bool Pay()
    {
        if (Irreplaceable is { } missing)
        {
            FloatingTip.ShowShortOf(missing.itemId);
            return false;
        }

        if (LacksPremium)
        {
            FloatingTip.Show(TipLacksPremium);
            return false;
        }

        var payment = materials.ConvertAll(material => new ItemDTO(material.itemId, material.num - Missing(material), material.type));
        payment.Add(new ItemDTO(SpecialItemIdConstVal.VEX, Shortfall, BehaviorTypeConstVal.OPT_WEAPON_LEVEL_UP));
        return Inventory.ReduceItem(payment.FindAll(part => part.num > 0));
    }

    private static double Missing(ItemDTO material) => Math.Max(0, material.num - Inventory.GetItem(material.itemId));
}
