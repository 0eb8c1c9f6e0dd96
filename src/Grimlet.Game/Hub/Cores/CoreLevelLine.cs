/*
 * Shows one level's text, where stressed picks the gold colour and the tag, and current
 * independently turns on the arrow, so a line can carry both.
 */
namespace Grimlet.Game;

/// <summary>What one level brings, in a list of levels.</summary>
public sealed class CoreLevelLine : Widget
{
    [Bind] private Node m_arrow = null!, m_Tag = null!;
    [Bind] private Text m_LevelTxt = null!;

    public void Show(string text, bool stressed, bool current = false)
    {
        m_LevelTxt.Value = text;
        m_LevelTxt.Color = ColorUtil.GetColor(stressed ? ColorUtil.m_GoldColor : ColorUtil.m_DeaultColor);
        m_Tag.Active = stressed;
        m_arrow.Active = current;
    }
}
