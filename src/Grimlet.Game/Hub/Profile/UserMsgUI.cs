/*
 * Fills the profile panel in InitOnceInfo and afterwards updates only the name and the bubble. The
 * name is drawn once directly and then again on each UIFresh message, which NamePopup broadcasts
 * after it has stored a new one. The material cells come from Held, and clicking one moves the
 * single shared bubble to it and fills in its text.
 */
using static Grimlet.Game.ItemTypeConstVal;

namespace Grimlet.Game;

/// <summary>The profile: name, account, level and the materials that the player holds.</summary>
public sealed class UserMsgUI : BaseUi
{
    private const int TipAccount = 129080;

    /// <summary>Of these it lists what the item table gives a place in the order. All else has a screen of its own.</summary>
    private static readonly int[] s_kinds =
    [
        GOLD, ENERGY, VEX, WEAPON_CHIP, GREENCHIP, BLUECHIP, PURPLECHIP, ORANGECHIP, COLORCHIP, MISC_ITEM, RANDOM_PACKAGE, RobotChip,
    ];

    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!, m_renameBtn = null!;
    [Bind] private Text m_AccId = null!, m_userName = null!, m_curLevelExp = null!, m_nextLevelExp = null!, m_level = null!, m_desc = null!;
    [Bind] private Image m_expBg = null!, m_userIcon = null!;
    [Bind] private ItemShowNode m_MatItemUI = null!;
    [Bind] private Node m_Bubble = null!;

    /// <summary>
    /// An item needs a positive showorder, a listed kind and at least 1 in the inventory, so a
    /// stock of 0.6 leaves it out.
    /// </summary>
    private static IEnumerable<ItemItem> Held => Tables.ItemData.items
        .Where(item => item.showorder > 0 && s_kinds.Contains(item.showtype) && Inventory.GetItem(item.id) >= 1)
        .OrderBy(item => item.showorder);

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(OnOpenGemBag);
        m_renameBtn.OnClick(OnNaming);
        UIFresh();
        m_userIcon.SetSprite(Misc.Face);
        new RowPool<ItemShowNode>(m_MatItemUI).Fill(Held, ShowMaterial);

        var progress = LevelProgress.Current;
        m_level.Value = $"{progress.Level}";
        m_curLevelExp.Value = UiTools.FormateMoney(progress.Gained);
        m_nextLevelExp.Value = "/" + UiTools.FormateMoney(progress.Span);
        m_expBg.Fill = progress.Share;

        var account = Managers.GetRemoteSaveMgr();
        m_AccId.Node.Active = account.HasAccount;
        // Without an account the text stays hidden and no account data is asked for.
        if (account.HasAccount)
            m_AccId.Value = Tip.Text(TipAccount, WJMath.ConvertIdToStr(account.GetData().accountId));
        Listeners.Add(MsgIds.UIFresh, UIFresh);
    }

    protected override void OnUpdate()
    {
        // A press closes the bubble wherever it lands; a click on a material opens it again
        // through AddBubble.
        if (Input.PointerPressed)
            m_Bubble.Active = false;
    }

    private void UIFresh() => m_userName.Value = Managers.GetBaseAttrMgr().ShownName;

    private void ShowMaterial(ItemShowNode cell, ItemItem item)
    {
        cell.SetUiInfo(item.id);
        // Amounts are cut to whole numbers before formatting, so 12.7 counts as 12. A cell without
        // a number text is passed over.
        cell.NumText?.Value = UiTools.FormateMoney(Math.Floor(Inventory.GetItem(item.id)));
        cell.Node.Require<Button>().OnClick(() => AddBubble(cell.Node, item));
    }

    private void AddBubble(Node cell, ItemItem item)
    {
        m_Bubble.Active = true;
        m_desc.Value = ItemUse.Explain(item, item.detailTip);
        m_Bubble.Position = cell.Position;
    }

    private static void OnOpenGemBag() => Panels.OpenPanel(Wndid.GemBagUI);

    private static void OnNaming() => Panels.OpenPanel(Wndid.Rename);
}
