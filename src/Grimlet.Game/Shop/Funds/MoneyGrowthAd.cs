namespace Grimlet.Game;

/// <summary>Offers the second growth fund in place of a video. Whoever opens it says what either choice leads to.</summary>
public sealed class MoneyGrowthAd : HubPopup
{
    private const float CloseDelay = 0.2f;

    [Bind] private GrowthFundCard m_Grow2 = null!;
    [Bind] private Button m_AdBtn = null!;

    public Action? m_AdAction { get; set; }

    public Action? m_BuyAction { get; set; }

    protected override void InitOnceInfo()
    {
        Misc.MoneyGrowthNewbie = 1;
        m_Grow2.Init(GrowthFund.Second);
        m_AdBtn.OnClick(() => Leave(m_AdAction));
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        UIFresh();
    }

    private void UIFresh()
    {
        m_Grow2.UIFresh();
        if (GrowthFund.Second.IsBought)
            After(CloseDelay, () => Leave(m_BuyAction));
    }

    private void Leave(Action? next)
    {
        if (!IsOpen)
            return;
        next?.Invoke();
        TouchClose();
    }
}
