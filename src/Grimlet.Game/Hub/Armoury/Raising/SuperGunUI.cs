/*
 * Shows a gun's forms, gain and prices, and asks Weapons to raise it. The result arrives in
 * UpdateQualityCall, which updates the asking row, opens the success screen and closes this popup.
 */
namespace Grimlet.Game;

/// <summary>Confirms raising a gun to its super state. Its argument is the row that asks.</summary>
public sealed class SuperGunUI : ClosablePopup<RaiseRow>
{
    private const int OrderOverTradingPost = 52;

    [Bind] private FormChange m_Forms = null!;
    [Bind] private RaiseGain m_Gain = null!;
    [Bind] private SuperGunCosts m_Costs = null!;
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!;

    private RaiseRow m_Row = null!;

    public void UpdateQuality()
    {
        // Only a gun at quality level 0 is sent on, so another tap after the raise does not ask
        // for it again.
        if (Weapons.GetQualityLv(m_Row.GetItemConfig()) == 0)
            Weapons.UpdateQualityLv(m_Row.GetItemConfig(), UpdateQualityCall);
    }

    protected override void InitNode(RaiseRow subject)
    {
        SetCanvasOrder(OrderOverTradingPost);
        m_Row = subject;
        m_Forms.Show(subject.GetItemConfig());
        m_Gain.Show(subject.GetItemConfig());
        m_Costs.Show(subject.GetItemConfig(), m_Btn2);
        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(UpdateQuality);
    }

    private void UpdateQualityCall(int errorCode)
    {
        // Any other code leaves the popup open and the row unchanged.
        if (errorCode != WeaponMgr.Allowed)
            return;

        // By now the gun is raised, so the refresh swaps the row's button and costs for the badge.
        m_Row.UIFresh(fromRaiseUpSucess: true);
        Panels.OpenPanel(Wndid.WeaponRaiseSucess_UI, m_Row.GetItemConfig());
        TouchClose();
    }
}
