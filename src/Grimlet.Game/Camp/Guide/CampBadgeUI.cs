/*
 * Fills one pooled row for each entry of CampBadgeConfig while the window is being set up. Each
 * row asks the inventory whether its badge is owned and switches between two sets of labels.
 */
namespace Grimlet.Game;

/// <summary>Every camp badge, earned or not.</summary>
public sealed class CampBadgeUI : BaseUi
{
    [Bind] private Button m_CloseBtn = null!;
    [Bind] private CampBadgeUI_BadgeItemUI m_BadgeItemUI = null!;

    protected override void InitOnceInfo()
    {
        m_CloseBtn.OnClick(TouchClose);
        new RowPool<CampBadgeUI_BadgeItemUI>(m_BadgeItemUI).Fill(Tables.CampBadgeConfig.items, (row, badge) => row.Show(badge));
    }
}

/// <summary>One badge and what it adds to the guard's gold.</summary>
public sealed class CampBadgeUI_BadgeItemUI : Widget
{
    private const float MissingAlpha = 0.5f;

    [Bind] private Text m_Title = null!, m_Detail = null!, m_NoActiveTip = null!, m_CoinDes = null!, m_CoinDesGree = null!;
    [Bind] private Image m_Icon = null!;

    public void Show(CampBadgeItem badge)
    {
        bool owned = Inventory.GetItem(badge.id) > 0;
        m_Title.Value = Tip.Text(badge.title);
        m_Detail.Value = Tip.Text(badge.detail);
        // Both labels get the same text, since the flags below show m_CoinDes for an owned badge
        // and m_CoinDesGree for a missing one.
        m_CoinDes.Value = m_CoinDesGree.Value = Tip.Text(badge.coindes, badge.coinInc);
        m_Title.Node.Active = m_Detail.Node.Active = m_CoinDes.Node.Active = owned;
        m_NoActiveTip.Node.Active = m_CoinDesGree.Node.Active = !owned;
        m_Icon.SetSprite(owned ? badge.activeIcon : badge.noActiveIcon);
        // Alpha is set in both cases, so a row used again does not keep the faded look.
        m_Icon.Color = Color.White.WithAlpha(owned ? 1f : MissingAlpha);
    }
}
