/*
 * Shows one growth fund and lets the player buy it or claim its day. Init ties the card to its
 * fund, fills the cells and sets the handlers, and must run before UIFresh, which picks the button
 * and texts from the fund's current state.
 */
namespace Grimlet.Game;

/// <summary>One growth fund: a day's reward, the whole reward, and the button that buys or claims it.</summary>
public sealed class GrowthFundCard : Widget
{
    private const int TipLasts = 5453;
    private const int TipDaysLeft = 5454;
    private const int TipClaimed = 136327;
    private const int TipFinished = 5455;

    [Bind] private ItemShowNode m_Day = null!, m_Total = null!;
    [Bind] private Button m_BuyBtn = null!, m_GetBtn = null!;
    [Bind] private Node m_HasGetBtn = null!, m_unActivate = null!;
    [Bind] private Text m_RemainTxt = null!, m_Price = null!;
    [Bind("HasGetBtn/Label")] private Text m_HasGetTxt = null!;

    private GrowthFund m_Fund = null!;
    private RowPool<ItemShowNode> m_DayCells = null!;

    /// <param name="bubble">Describes a reward when it is tapped.</param>
    public void Init(GrowthFund fund, ItemDetailBubble? bubble = null)
    {
        // Must be set before the calls to Fill, which read the reward from it.
        m_Fund = fund;
        m_DayCells = Fill(m_Day, days: 1, bubble);
        Fill(m_Total, fund.Days, bubble);
        var product = StorePrice.Show(m_Price, fund.Product);
        m_BuyBtn.OnClick(() => AdPurchaseMediator.Buy(product, before: ShowGetEffect));
        m_GetBtn.OnClick(() =>
        {
            ShowGetEffect();
            fund.Claim();
        });
    }

    public void UIFresh()
    {
        bool bought = m_Fund.IsBought;
        m_BuyBtn.Node.Active = m_unActivate.Active = !bought;
        m_GetBtn.Node.Active = m_Fund.CanClaim;
        m_HasGetBtn.Active = bought && !m_Fund.CanClaim;
        // A bought fund that cannot be claimed has either paid for today, with days left, or run
        // out at 0.
        m_HasGetTxt.Tip = m_Fund.DaysLeft > 0 ? TipClaimed : TipFinished;
        // One number serves both texts, because DaysLeft is the whole length until the fund is
        // bought.
        m_RemainTxt.Value = Tip.Text(bought ? TipDaysLeft : TipLasts, m_Fund.DaysLeft);
    }

    private RowPool<ItemShowNode> Fill(ItemShowNode sample, int days, ItemDetailBubble? bubble)
    {
        var cells = new RowPool<ItemShowNode>(sample);
        cells.Fill(m_Fund.DailyReward, (cell, reward) =>
        {
            // The total multiplies a day's reward by the length, so 20 a day over 30 days shows
            // 600.
            cell.SetUiInfoXNum(reward.itemId, reward.num * days);
            cell.Node.Require<Button>().OnClick(() => bubble?.ShowAnyItem(reward.itemId, cell.Node.Position));
        });
        return cells;
    }

    private void ShowGetEffect()
    {
        // The purchase holds this method as a callback, which may run when the card is gone.
        if (!this.IsAlive())
            return;
        // Rewards and cells pair up by position, since the cells were filled from the same list in
        // the same order.
        foreach (var (reward, cell) in m_Fund.DailyReward.Zip(m_DayCells.Rows))
            RewardFlight.Launch(reward.itemId, reward.num, cell.Node.Position);
    }
}
