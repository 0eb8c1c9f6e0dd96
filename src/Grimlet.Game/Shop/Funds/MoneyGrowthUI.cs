/*
 * Draws a card for each of the two growth funds, which share one detail bubble, once when the
 * popup opens and again whenever UIFresh is broadcast.
 */
namespace Grimlet.Game;

/// <summary>The two growth funds, side by side.</summary>
public sealed class MoneyGrowthUI : HubPopup
{
    [Bind] private GrowthFundCard m_Grow1 = null!, m_Grow2 = null!;
    [Bind] private ItemDetailBubble m_Bubble = null!;

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        m_Grow1.Init(GrowthFund.First, m_Bubble);
        m_Grow2.Init(GrowthFund.Second, m_Bubble);
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        UIFresh();
    }

    private void UIFresh()
    {
        m_Grow1.UIFresh();
        m_Grow2.UIFresh();
    }
}
