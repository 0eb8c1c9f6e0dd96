/*
 * On opening, splits the season's milestones into two sums of paid rewards, one up to the most
 * badges still obtainable and one for milestones already reached, then wires the buy button. A
 * purchase is not followed up here: the UIFresh listener closes the panel once the paid track can
 * no longer be bought.
 */
namespace Grimlet.Game;

/// <summary>Sells the paid track of the season pass: what it can still pay by the end of the season, and what it pays at once.</summary>
public sealed class RewardThat2 : BaseUi
{
    public const string PaidTrackProduct = "misc.1999.90055.1";

    [Bind] private Button m_Btn1 = null!, m_BuyBtn = null!;
    [Bind] private Text m_Price = null!;
    [Bind("ContentTotal/Item")] private ItemShowNode m_TotalItem = null!;
    [Bind("ContentCan/Item")] private ItemShowNode m_CanItem = null!;
    [Bind] private Node m_NothingYet = null!;
    [Bind] private ItemDetailBubble m_Bubble = null!;

    protected override void InitOnceInfo()
    {
        var milestones = SeasonMilestone.OfThisSeason().ToList();
        var reached = milestones.FindAll(step => SeasonMilestone.Badges >= step.Threshold);
        // Capped by MostSurvivalBadges, so milestones out of reach this season are not promised.
        ShowSum(m_TotalItem, milestones.FindAll(step => Misc.MostSurvivalBadges >= step.Threshold));
        ShowSum(m_CanItem, reached);
        m_NothingYet.Active = reached.Count == 0;

        var product = OrbisPurchaseUtilsPlugin.FindByKey(PaidTrackProduct);
        m_BuyBtn.Node.Active = AdPurchaseMediator.HasProduct();
        m_Price.Value = product?.price ?? "";
        m_BuyBtn.OnClick(() => AdPurchaseMediator.Buy(product));
        m_Btn1.OnClick(TouchClose);
        Listeners.Add(MsgIds.UIFresh, UIFresh);
    }

    /// <summary>
    /// Merges rewards by item id after WouldReceive, so two milestones giving 5 and 10 of one item
    /// fill a single cell showing 15.
    /// </summary>
    private void ShowSum(ItemShowNode sample, List<SeasonMilestone> milestones) => new RowPool<ItemShowNode>(sample).Fill(
        milestones.SelectMany(step => step.Paid).Select(Inventory.WouldReceive).GroupBy(reward => reward.itemId),
        (cell, kind) =>
        {
            cell.SetUiInfo(kind.Key, kind.Sum(reward => reward.num));
            m_Bubble.Explain(cell);
        });

    private void UIFresh()
    {
        if (!Misc.CanBuySurvivalBadge())
            TouchClose();
    }
}
