/*
 * Switches a heart between whole and broken, with exactly one of its two pictures active after
 * Show.
 */
namespace Grimlet.Game;

/// <summary>One of the hero's hearts.</summary>
public sealed class FightUI_HeartItem : Widget
{
    [Bind] private Node m_heartbreak = null!, m_heart = null!;

    public void Show(bool full)
    {
        m_heart.Active = full;
        m_heartbreak.Active = !full;
    }
}
