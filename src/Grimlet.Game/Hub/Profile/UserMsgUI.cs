using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game;

/// <summary>The profile: name, account, level and the materials that the player holds.</summary>
public sealed class UserMsgUI : BaseUi
{
    private const int TipAccount = 129080;

    /// <summary>Keeps the touch that opened the bubble from closing it.</summary>
    private const float BubbleGuardSeconds = 0.1f;

    private static readonly int[] m_ShowItemIds =
    [
        GEM_CHIP, ENERGY, GOLD, VEX, WEAPON_CHIP, GREENCHIP, BLUECHIP, PURPLECHIP, ORANGECHIP, COLORCHIP, REVIVAL_COUPON, TRIPLE_COUPON,
        SURVIVAL_BADGE_ID, RANDOM_PACKAGE, LOTTERYTICKET, BATTLEFORTRESSCHIP, WINGSOFSALVATIONCHIP,
    ];

    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!, m_renameBtn = null!;
    [Bind] private Text m_AccId = null!, m_userName = null!, m_curLevelExp = null!, m_nextLevelExp = null!, m_level = null!, m_desc = null!;
    [Bind] private Image m_expBg = null!;
    [Bind] private ItemShowNode m_MatItemUI = null!;
    [Bind] private Node m_Bubble = null!;

    private float m_CurTime;

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(OnOpenGemBag);
        m_renameBtn.OnClick(OnNaming);
        UIFresh();
        new RowPool<ItemShowNode>(m_MatItemUI).Fill(m_ShowItemIds.Where(id => Inventory.GetItem(id) >= 1), ShowMaterial);

        var progress = LevelProgress.Current;
        m_level.Value = $"{progress.Level}";
        m_curLevelExp.Value = UiTools.FormateMoney(progress.Gained);
        m_nextLevelExp.Value = "/" + UiTools.FormateMoney(progress.Span);
        m_expBg.Fill = progress.Share;

        var account = Managers.GetRemoteSaveMgr();
        m_AccId.Node.Active = account.HasAccount;
        if (account.HasAccount)
            m_AccId.Value = Tip.Text(TipAccount, WJMath.ConvertIdToStr(account.GetData().accountId));
        Listeners.Add(MsgIds.UIFresh, UIFresh);
    }

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        if (m_CurTime > BubbleGuardSeconds && Input.PointerPressed)
            m_Bubble.Active = false;
    }

    private void UIFresh() => m_userName.Value = Managers.GetBaseAttrMgr().ShownName;

    private void ShowMaterial(ItemShowNode cell, int itemId)
    {
        cell.SetUiInfo(itemId);
        cell.NumText?.Value = UiTools.FormateMoney(Math.Floor(Inventory.GetItem(itemId)));
        cell.Node.Require<Button>().OnClick(() => AddBubble(cell.Node, Tables.ItemData[itemId]));
    }

    private void AddBubble(Node cell, ItemItem item)
    {
        m_Bubble.Active = true;
        m_desc.Tip = item.detailTip;
        m_Bubble.Position = cell.Position;
        m_CurTime = 0f;
    }

    private static void OnOpenGemBag() => Panels.OpenPanel(Wndid.GemBagUI);

    private static void OnNaming() => Panels.OpenPanel(Wndid.Rename);
}
