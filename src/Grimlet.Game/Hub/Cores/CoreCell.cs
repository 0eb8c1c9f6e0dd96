/*
 * Draws one core slot in either of two states, through Show for a core and ShowEmpty for a
 * caption. Both go through ShowFrame, which sets every shared widget anew, so a cell can switch
 * between the states without keeping leftovers of the other.
 */
namespace Grimlet.Game;

/// <summary>A core in its frame, grey until it is activated; or an empty frame with a caption.</summary>
public sealed class CoreCell : Widget
{
    private const int TipLevel = 10113;
    private const int TipNotActivated = 10112;

    [Bind] private Image m_CoreItem = null!, m_CoreItemIcon = null!, m_CoreQualityIcon = null!;
    [Bind] private Text m_CoreItemLvText = null!, m_CoreItemNoText = null!;
    [Bind] private Text? m_CoreItemNameText;
    [Bind] private Node m_Up = null!, m_CoreItemLv = null!;

    [Bind(".")] public Button? Button { get; private set; }

    public void Show(CoreDTO core, bool marked = false)
    {
        var config = core.Config();
        // Core types count from 1 and frames from 0, so a core of type 3 takes frame 2.
        ShowFrame(config.type - 1, filled: true, grey: !core.IsActivated(), marked);
        m_CoreItemIcon.SetSprite(config.icon);
        m_CoreQualityIcon.SetSprite(GameConstVal.NumToIcon[config.ranklevel]);
        m_CoreItemLvText.Value = core.IsActivated() ? Tip.Text(TipLevel, core.level) : Tip.Text(TipNotActivated);
        // The name text is optional in the layout; a cell without one skips this assignment.
        m_CoreItemNameText?.Tip = config.name;
    }

    public void ShowEmpty(int frame, int captionTip, bool grey, bool marked = false)
    {
        ShowFrame(frame, filled: false, grey, marked);
        m_CoreItemNoText.Tip = captionTip;
        m_CoreItemNameText?.Value = "";
    }

    private void ShowFrame(int frame, bool filled, bool grey, bool marked)
    {
        m_CoreItem.SetSprite(GameConstVal.CoreItemQualitStr[frame]);
        m_CoreItem.Grey = m_CoreItemIcon.Grey = grey;
        // The icon, rank and level show only with a core, the caption only without one.
        m_CoreItemIcon.Node.Active = m_CoreQualityIcon.Node.Active = m_CoreItemLv.Active = filled;
        m_CoreItemNoText.Node.Active = !filled;
        m_Up.Active = marked;
    }
}
