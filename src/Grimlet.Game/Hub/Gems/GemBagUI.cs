/*
 * Shows the gems of one kind in pages, with a menu of the kinds held. InitOnceInfo builds one
 * ShowGemInfo for each such kind, and m_CurShowGemType selects the one that Shown, the cells and
 * the paging buttons work on. Cells keep no ids: they ask GetItemId, so a change to the page shows
 * once they are refreshed. GemItemCtrl passes in taps, holds and drops; with a callback set, a tap
 * offers the gem to the caller.
 */
namespace Grimlet.Game;

/// <summary>The loose gems, a kind at a time. Dragging one onto its twin merges them. It also serves as a picker.</summary>
public sealed partial class GemBagUI : BaseUi
{
    private const int TipKindAlreadySet = 8202;
    private const int TipNextLevel = 10041;
    private const int TipTopLevel = 124200;
    private const int TipPickOne = 124201;
    private const int TipWhereFrom = 124205;
    private const int TipGemsElsewhere = 124211;

    [Bind] private Text m_KindName = null!, m_destxt = null!, m_Page = null!, m_Hint = null!, m_WhereGemsAre = null!;
    [Bind] private Text m_desc = null!, m_next = null!, m_descnext = null!;
    [Bind] private Node m_PageNode = null!, m_Empty = null!, m_Shelf = null!;
    [Bind("Cell")] private GemBagUI_MatItemUI[] m_AllGemItem = [];
    [Bind] private GemBagUI_MenuItem m_MenuItem = null!;
    [Bind] private PointedBubble m_Bubble = null!;
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!, m_Btn3 = null!, m_Left = null!, m_Right = null!;

    /// <summary>
    /// Holds the kinds the player had when the panel was set up, each with its own page state, so
    /// switching kinds does not reset the others.
    /// </summary>
    private readonly Dictionary<int, ShowGemInfo> m_AllShowGem = [];
    private RowPool<GemBagUI_MenuItem> m_Menu = null!;
    /// <summary>
    /// Null while the bag is only being looked through; taps then do nothing.
    /// </summary>
    private Func<int, bool>? m_OnGemItemClickToInlay;
    private int m_CurShowGemType;

    /// <summary>The gun that the gems are for: the one in hand, unless the bag is opened with the name of another.</summary>
    private string m_Gun = "";

    private static int MaxLevel => GeneralSetting.Int(GeneralConfigConstVal.GEM_MAXLV);

    /// <summary>
    /// Valid only after FreshDetail has chosen a kind that has an entry; any other key throws.
    /// </summary>
    private ShowGemInfo Shown => m_AllShowGem[m_CurShowGemType];

    /// <summary>The item id of a kind's gem of level 1.</summary>
    public static int TypToStartId(int gemType) => gemType / 100 * 100000 + gemType % 100 * 100 + 1;

    /// <summary>Names a gun besides this one that holds gems; null if there is none.</summary>
    public static string? GemsElsewhere(string gunName) =>
        Weapons.OtherGunWithGems(gunName) is { } gun ? Tip.Text(TipGemsElsewhere, Tip.Text(gun.sourceLanguage)) : null;

    /// <summary>Makes the bag a picker: a tapped gem is offered to the callback, and the bag closes if that takes it.</summary>
    public void SetGemClickCallBack(Func<int, bool> action)
    {
        m_OnGemItemClickToInlay = action;
        m_Hint.Tip = TipPickOne;
    }

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        // Set ahead of the base call, because the starting kind, the menu marks and the text about
        // gems elsewhere all depend on the gun. An argument that is no string means the gun in
        // hand.
        m_Gun = arg as string ?? Weapons.GetCurMainWeapon();
        base.Init(name, info, arg);
    }

    public override void TouchClose()
    {
        base.TouchClose();
        Events.Broadcast(MsgIds.UIFresh);
    }

    /// <summary>
    /// The index counts within the current page; 0 stands for an empty slot and also for a missing
    /// page.
    /// </summary>
    public int GetItemId(int itemIndex) => Shown.GetCurPageItems()?[itemIndex] ?? 0;

    public void FreshDetail(int gemType)
    {
        if (gemType == m_CurShowGemType)
            return;

        // Must change before ShowPage, since Shown looks up the page by this field. Choosing the
        // same kind again returns early and keeps the page as it is.
        m_CurShowGemType = gemType;
        var first = Tables.ItemData[TypToStartId(gemType)];
        m_KindName.Tip = first.sourceLanguage;
        m_destxt.Tip = first.skillDec[0];
        foreach (var entry in m_Menu.Rows)
            entry.ShowChosen(gemType);
        ShowPage();
    }

    public void GemPressCallBack(int gemId, Vector3 bubblePos)
    {
        // The next level is the next id, so the top level must not look it up: gemId + 1 would
        // leave the kind's range.
        bool hasNext = GemMgr.LevelOf(gemId) < MaxLevel;
        m_Bubble.Node.Active = true;
        m_desc.Value = ItemDetailBubble.Describe(Tables.ItemData[gemId]);
        m_next.Tip = hasNext ? TipNextLevel : TipTopLevel;
        m_descnext.Node.Active = hasNext;
        if (hasNext)
            m_descnext.Value = ItemDetailBubble.Describe(Tables.ItemData[gemId + 1]);
        m_Bubble.PointAt(bubblePos);
    }

    public void GemClickCallBack(int gemId)
    {
        if (m_OnGemItemClickToInlay is null)
            return;

        // The callback decides: true closes the bag, false keeps it open with a tip so that
        // another gem can be picked.
        if (m_OnGemItemClickToInlay(gemId))
            TouchClose();
        else
            FloatingTip.Show(TipKindAlreadySet);
    }

    public void OnTidyUp()
    {
        Shown.CalcGemInfo();
        ShowPage();
    }

    protected override void InitOnceInfo()
    {
        // Only kinds with at least one loose gem get a menu entry and a page.
        int[] heldKinds = [.. ItemTypeConstVal.GemType.Where(kind => Managers.GetGemMgr().GetGemCountByType(kind) >= 1)];
        foreach (int kind in heldKinds)
            (m_AllShowGem[kind] = new ShowGemInfo(kind)).CalcGemInfo();
        m_Menu = new RowPool<GemBagUI_MenuItem>(m_MenuItem);
        m_Menu.Fill(heldKinds, (entry, kind) => entry.Init(kind, FreshDetail));
        foreach (var (index, cell) in m_AllGemItem.Index())
            cell.Init(index, this);

        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(OnAutoFuse);
        m_Btn3.OnClick(OnTidyUp);
        m_Left.OnClick(OnPrePage);
        m_Right.OnClick(OnNextPage);
        m_Empty.Active = heldKinds.Length == 0;
        m_Shelf.Active = heldKinds.Length > 0;
        m_WhereGemsAre.Value = GemsElsewhere(m_Gun) ?? Tip.Text(TipWhereFrom);
        // Pairs compare by their first part and then the second, with true above false. A kind the
        // gun has a socket for wins over one that merely has twins; twins decide between kinds
        // that are equal in the first.
        if (heldKinds.Length > 0)
            FreshDetail(heldKinds.MaxBy(kind => (Weapons.TakesKind(m_Gun, kind), Managers.GetGemMgr().HasTwins(kind))));
    }

    private void TurnPage(bool turned)
    {
        // A turn that reports false left the page where it was, so nothing is redrawn.
        if (turned)
            ShowPage();
    }

    private void ShowPage()
    {
        Array.ForEach(m_AllGemItem, cell => cell.Fresh());
        m_PageNode.Active = Shown.MaxPage > 1;
        // CurPage counts from zero: the first of three pages reads 1/3.
        m_Page.Value = $"{Shown.CurPage + 1}/{Shown.MaxPage}";
        FreshMarks();
    }

    /// <summary>
    /// Kept apart from ShowPage so that FuseGem can update the merge button and the menu after
    /// redrawing only the cells it touched.
    /// </summary>
    private void FreshMarks()
    {
        m_Btn2.Interactable = Managers.GetGemMgr().HasTwins(m_CurShowGemType);
        foreach (var entry in m_Menu.Rows)
            entry.ShowMark(m_Gun);
    }

    private void OnAutoFuse() => StartRoutine(AutoFuse());

    private void OnPrePage() => TurnPage(Shown.PrePage());

    private void OnNextPage() => TurnPage(Shown.NextPage());
}
