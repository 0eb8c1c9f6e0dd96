namespace Grimlet.Game;

/// <summary>The ground for a building that has to be earned: overgrown until then.</summary>
public sealed class CampPlot : Component
{
    /// <summary>What stands once it is built.</summary>
    [Tunable] private Node[] m_Built = [];

    [Bind] private Node m_Wild = null!;

    public void Show(bool built)
    {
        m_Wild.Active = !built;
        foreach (var part in m_Built)
            part.Active = built;
    }
}
