/*
 * Moves the hub between its five pages. A tap or a call to change the index ends in SelectTab,
 * which either refuses a locked page with a tip or passes the index to ShowPage, where the old
 * panel closes and the new one opens. m_CurPannel and m_CurPannelIndex change together in
 * ShowPage, so a refusal leaves both describing the page still open.
 */
namespace Grimlet.Game;

// Switching between the pages.
public sealed partial class CommonUI
{
    public const int ShopTab = 0;
    public const int WeaponTab = 1;
    public const int MainTab = 2;
    public const int SkillTab = 3;
    public const int CampTab = 4;

    private const int NoTab = -1;
    private const int TipUnknownTab = 3024;
    private const int TipOpensAfterLevel = 3061;
    private const int TipCampClosed = 4335;

    /// <summary>
    /// Indexed by the tab constants, so the order must follow their values; SelectTab checks the
    /// range before ShowPage indexes it.
    /// </summary>
    private static readonly string[] s_pages = [Wndid.ShopPanel, Wndid.WeaponPanel, Wndid.MainPanel, Wndid.SkillUI, Wndid.CampsiteUI];

    [Bind] private TabGroup m_button = null!;

    private string m_CurPannel = Wndid.MainPanel;
    private int m_CurPannelIndex = MainTab;

    private static int SkillUIOpenLevel => GeneralSetting.Int(GeneralConfigConstVal.SKILL_UI_OPEN_LEVEL);

    private static bool CampOpen => Camp.GetCampSystemOpen();

    /// <summary>
    /// The current pass must lie beyond the configured one: with 5 configured, pass 5 keeps skills
    /// shut and pass 6 opens them. Having no current pass counts as open.
    /// </summary>
    public static bool GetSkillSystemOpen() =>
        Passes.GetCurNormalPassItem() is not { } pass || SkillUIOpenLevel < pass.id;

    public void ChangeToCampUi() => OnCommonIndexChange(CampTab);

    public void OnCommonIndexChange(int index)
    {
        m_button.SetIndex(index);
        OnButton(index);
    }

    /// <summary>Opens a tab's page afresh with an argument, such as the section of the shop to show.</summary>
    public void OnCommonIndexChange4Param(int index, string param)
    {
        m_button.SetIndex(index);
        SelectTab(index, param);
    }

    private void OnButton(int index) => SelectTab(index, null);

    private void SelectTab(int index, string? param)
    {
        if (index is < ShopTab or > CampTab)
        {
            FloatingTip.Show(TipUnknownTab, $"{index}");
            index = MainTab;
        }

        if (index == SkillTab && !GetSkillSystemOpen())
            FloatingTip.Show(TipOpensAfterLevel, PassSerials.Of(SkillUIOpenLevel));
        else if (index == CampTab && !CampOpen)
            FloatingTip.Show(TipCampClosed);
        else
            ShowPage(index, param);

        // The bar may already mark the requested tab, so after a refusal this sets it back to the
        // page that is really open.
        m_button.SetIndex(m_CurPannelIndex);
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void ShowPage(int index, string? param)
    {
        string left = m_CurPannel;
        m_CurPannel = s_pages[index];
        m_CurPannelIndex = index;
        // Choosing the open page again leaves its panel alone, but an argument forces a close and
        // reopen so that the page receives it.
        if (left != m_CurPannel || param is not null)
        {
            Panels.ClosePanel(left);
            if (left == Wndid.CharacterLevelPanel)
                Panels.ClosePanel(Wndid.CharacterSkillPanel);

            if (param is null)
                Panels.OpenPanel(m_CurPannel);
            else
                Panels.OpenPanel(m_CurPannel, param);
        }

        CheckNewbieButton();
    }

    /// <summary>Lets the tutorial point at a tab or at a button of the open page.</summary>
    private void CheckNewbieButton()
    {
        var buttons = m_button.Node.GetAllInChildren<NewbieGuideButton>();
        if (Panels.GetOpenPanelCompent<BaseUi>(m_CurPannel) is { } page)
            buttons.AddRange(page.Node.GetAllInChildren<NewbieGuideButton>());
        buttons.ForEach(Managers.GetNewbieGuideMgr().OnStart);
    }
}
