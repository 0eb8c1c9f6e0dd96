namespace Grimlet.Game;

/// <summary>The price of a repair: a cell for each material, and one for the currency that stands in for what is short.</summary>
public sealed class RepairBill : Widget
{
    [Bind] private CampGoodsCell m_needItem = null!, m_StandIn = null!;
    [Bind] private Node m_NeedDiamond = null!, m_StandInNote = null!;

    private RowPool<CampGoodsCell>? m_Cells;

    public bool IsAffordable { get; private set; } = true;

    /// <summary>Shows what the player holds against what is needed.</summary>
    public void ShowNeeds(params RepairCost[] costs)
    {
        m_NeedDiamond.Active = m_StandInNote.Active = ShowStandIn(costs) > 0;
        Fill(costs, (cell, cost) => cell.Show(cost.ItemId, $"{cost.Held:G15}/{cost.Count}", !IsAffordable && cost.StandInNeeded > 0));
    }

    /// <summary>Shows what will be taken.</summary>
    public void ShowPayment(params RepairCost[] costs)
    {
        ShowStandIn(costs);
        Fill(costs, (cell, cost) => cell.Show(cost.ItemId, $"{cost.MaterialPaid:G15}"));
    }

    private int ShowStandIn(RepairCost[] costs)
    {
        int price = costs.Sum(cost => cost.StandInNeeded);
        IsAffordable = Inventory.GetItem(costs[0].StandInId) >= price;
        m_StandIn.Show(costs[0].StandInId, $"{price}", !IsAffordable);
        return price;
    }

    private void Fill(RepairCost[] costs, Action<CampGoodsCell, RepairCost> show)
    {
        m_Cells ??= new RowPool<CampGoodsCell>(m_needItem);
        m_Cells.Fill(costs, show);
        m_NeedDiamond.MoveToLast();
    }
}
