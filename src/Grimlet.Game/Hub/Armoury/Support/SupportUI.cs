/*
 * Sells level-ups for support weapons from one list that two tabs share. InitOnceInfo draws both
 * balances once by hand, then listens for changes, and opens the main tab. ShowScrollItem refills
 * the pooled rows with the item type of the tapped tab, and each row handles its own purchase.
 */
namespace Grimlet.Game;

/// <summary>Levels up vehicles on one tab and turrets on the other.</summary>
public sealed class SupportUI : ClosablePopup
{
    [Bind] private Text m_CoinTxt = null!, m_MoneyTxt = null!;
    [Bind] private UpgradeTab m_MainTxtBtn = null!, m_SubTxtBtn = null!;
    [Bind] private SupportUI_SupportItemUI m_SupportItemUI = null!;

    private RowPool<SupportUI_SupportItemUI> m_Pool = null!;

    protected override void InitOnceInfo()
    {
        m_Pool = new RowPool<SupportUI_SupportItemUI>(m_SupportItemUI);
        GoldChanged(Inventory.GetItem(SpecialItemIdConstVal.GOLD));
        DiamondChanged(Inventory.GetItem(SpecialItemIdConstVal.DIAMOND));
        Listeners.Add(MsgIds.GoldChanged, GoldChanged);
        Listeners.Add(MsgIds.DiamondChanged, DiamondChanged);
        m_MainTxtBtn.Button.OnClick(OnMain);
        m_SubTxtBtn.Button.OnClick(OnSub);
        OnMain();
    }

    private void GoldChanged(double val) => m_CoinTxt.Value = UiTools.FormateMoney(val);

    private void DiamondChanged(double val) => m_MoneyTxt.Value = UiTools.FormateMoney(val);

    private void OnMain() => ShowScrollItem(m_MainTxtBtn, ItemTypeConstVal.CARRIER);

    private void OnSub() => ShowScrollItem(m_SubTxtBtn, ItemTypeConstVal.SPECIAL);

    private void ShowScrollItem(UpgradeTab tab, int itemType)
    {
        // A second tap on the open tab fills nothing again. For the same reason the first OnMain
        // fills the list only if the main tab starts unselected.
        if (tab.IsSelected)
            return;

        m_MainTxtBtn.IsSelected = tab == m_MainTxtBtn;
        m_SubTxtBtn.IsSelected = tab == m_SubTxtBtn;
        m_Pool.Fill(Tables.ItemTypeMapData.GetValueOrDefault(itemType, []), (row, item) => row.Init(item));
    }
}
