namespace Grimlet.Game;

/// <summary>The ground for a building that has to be earned: overgrown until then.</summary>
public sealed class CampPlot : Component, ICampSight
{
    /// <summary>What stands once it is built.</summary>
    [Tunable] private Node[] m_Built = [];

    /// <summary>The camp task that earns it.</summary>
    [Tunable] private int m_Task;

    [Bind] private Node m_Wild = null!;

    /// <summary>Tells how the building is earned.</summary>
    public void Explain() => FloatingTip.Show(CampGoods.Goal(Tables.CampTasksConfig[m_Task]));

    public void Show(bool built)
    {
        m_Wild.Active = !built;
        foreach (var part in m_Built)
            part.Active = built;
    }
}
