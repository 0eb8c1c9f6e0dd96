/*
 * Compares the row's level with the camp's and shows it as locked, current or passed. A locked row
 * has a faded picture and names the survivors it needs.
 */
namespace Grimlet.Game;

/// <summary>One level in the list of camp levels.</summary>
public sealed class CampDetailUI_DetailItemUI : Widget
{
    private const int TipUnlocksAt = 4393;
    private const float LockedAlpha = 0.5f;

    [Bind] private Image m_Icon = null!;
    [Bind] private Text m_DName = null!, m_LockText = null!;
    [Bind] private Node m_Lock = null!, m_Current = null!, m_Passed = null!;

    public void Show(int level, int campLevel, int survivorsNeeded)
    {
        // With the camp at level 3, row 4 is locked, row 3 is current and row 2 is passed.
        bool locked = campLevel < level;
        CampLevelLook.ShowName(m_DName, level);
        CampLevelLook.ShowPicture(m_Icon, level);
        m_Icon.Color = m_Icon.Color.WithAlpha(locked ? LockedAlpha : 1);
        m_LockText.Value = Tip.Text(TipUnlocksAt, survivorsNeeded);
        m_LockText.Node.Active = m_Lock.Active = locked;
        m_Current.Active = campLevel == level;
        m_Passed.Active = campLevel > level;
    }
}
