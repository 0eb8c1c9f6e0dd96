namespace Grimlet.Game;

/// <summary>A tab of an upgrade screen. It may be locked, and it marks what is new and what can be improved behind it.</summary>
public sealed class UpgradeTab : Widget
{
    [Bind] private Node m_Selected = null!, m_Lock = null!, m_Captions = null!, m_SelectedCaption = null!;
    [Bind] private Node m_NewDot = null!, m_UpArrow = null!;

    [Bind(".")] public Button Button { get; private set; } = null!;

    public bool IsSelected
    {
        get => m_Selected.Active;
        set => m_Selected.Active = m_SelectedCaption.Active = value;
    }

    public void ShowLock(bool locked)
    {
        m_Lock.Active = locked;
        m_Captions.Active = !locked;
    }

    public void ShowMarks(bool canImprove, bool hasNew = false)
    {
        m_UpArrow.Active = canImprove;
        m_NewDot.Active = hasNew && !IsSelected;
    }
}
