/*
 * Runs the short-lived offer to buy all remaining levels at once. CountPress counts level presses
 * and, from the third on, has ShowUpMoreBtn price or renew the offer. WatchOffer withdraws it once
 * 3000 ms pass without a renewal or the player can no longer pay. The stored price doubles as the
 * state: while it is not null, an offer stands.
 */
namespace Grimlet.Game;

// After a few level-ups in a row, a second button slides out that buys every level up to the cap.
public sealed partial class WeaponUI_WeaponItemUI
{
    private const int TipToLevel = 124012;
    private const int m_ShowClickTimes = 3;
    private const double m_HideUpMore = 3000;
    private const float SlideSeconds = 0.1f;

    [Bind] private Button m_UpMoreBtn = null!;
    [Bind] private Text m_UpMoreDoTxt = null!;
    [Bind] private UpgradeCost m_UpMoreCost = null!;
    [Bind] private Node m_LeftPos = null!, m_RightPos = null!;

    private ItemDTO? m_UpMoreConsumItem;
    private int m_OfferedLevel;
    private double m_ShowUpMoreTime;
    private int m_ClickTimes;

    public void OnUpMore()
    {
        // Sells the level and the price that were stored when the offer was shown, rather than
        // working them out again.
        if (m_UpMoreConsumItem is not { } price || !Gun.LevelUpTo(m_OfferedLevel, price))
            return;

        PlayLevelUp();
        HideUpMoreBtn();
        List.UIFresh();
    }

    private void CountPress()
    {
        if (++m_ClickTimes >= m_ShowClickTimes)
            ShowUpMoreBtn();
    }

    /// <summary>Prices the levels that remain after the one that is about to be bought.</summary>
    private void ShowUpMoreBtn()
    {
        if (Gun.PriceToCap() is not { } price || !Inventory.CanReduce(price))
        {
            HideUpMoreBtn();
            return;
        }

        m_OfferedLevel = GetMaxLv();
        m_UpMoreCost.Show(price.itemId, price.num);
        m_UpMoreDoTxt.Value = Tip.Text(TipToLevel, m_OfferedLevel);
        // Each renewal restarts the time limit, so the offer lasts as long as the presses keep
        // coming.
        m_ShowUpMoreTime = NowMills;
        // Only a new offer slides in; a renewal finds a price already stored and just changes the
        // figures.
        if (m_UpMoreConsumItem is null)
        {
            m_UpMoreBtn.Node.Active = true;
            m_UpMoreBtn.Node.Position = m_RightPos.Position;
            SlideOffer(m_LeftPos);
        }

        m_UpMoreConsumItem = price;
    }

    private void HideUpMoreBtn()
    {
        if (m_UpMoreConsumItem is not null && m_UpMoreBtn.Node.Active)
            SlideOffer(m_RightPos);
        m_UpMoreConsumItem = null;
        // Counting starts over, so another three presses are needed before the next offer.
        m_ClickTimes = 0;
    }

    private void WatchOffer()
    {
        if (m_UpMoreConsumItem is { } price && (NowMills - m_ShowUpMoreTime > m_HideUpMore || !Inventory.CanReduce(price)))
            HideUpMoreBtn();
    }

    private void SlideOffer(Node to)
    {
        m_UpMoreBtn.Interactable = false;
        // A slide still under way is stopped first, because each slide ends by setting whether the
        // button is visible.
        Tween.StopAll(m_UpMoreBtn.Node);
        Tween.MoveLocal(m_UpMoreBtn.Node, to.LocalPosition, SlideSeconds).Eased(Ease.OutCubic).Then(() =>
        {
            m_UpMoreBtn.Interactable = true;
            m_UpMoreBtn.Node.Active = to == m_LeftPos;
        });
    }
}
