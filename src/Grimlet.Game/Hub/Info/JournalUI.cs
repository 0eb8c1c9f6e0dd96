/*
 * Wires the close button and the tabs, then shows the first page; each tab passes its own index to
 * ShowPage.
 */
namespace Grimlet.Game;

/// <summary>A journal of five pages, a tab for each.</summary>
public sealed class JournalUI : BaseUi
{
    [Bind("Edition")] private UiRect[] m_Editions = [];
    [Bind] private BookInnerTools m_Leaf = null!;
    [Bind("Page")] private Button[] m_Tabs = [];
    [Bind] private Button m_Close = null!;

    protected override void InitOnceInfo()
    {
        m_Close.OnClick(TouchClose);
        foreach (var (index, tab) in m_Tabs.Index())
            tab.OnClick(() => ShowPage(index));
        ShowPage(0);
    }

    /// <summary>
    /// The index serves both arrays, so each tab needs an edition at the same position.
    /// </summary>
    private void ShowPage(int shown)
    {
        m_Leaf.SetChildRectTsf(m_Editions[shown]);
        foreach (var (index, tab) in m_Tabs.Index())
            tab.Node.Child("active").Active = index == shown;
    }
}
