namespace Grimlet.Game;

/// <summary>The ground for a building that has to be earned: overgrown until then.</summary>
public sealed class CampPlot : Component, ICampSight
{
    /// <summary>What stands once it is built.</summary>
    [Tunable] private Node[] m_Built = [];

    /// <summary>The camp task that earns it.</summary>
    [Tunable] private int m_Task;

    [Bind] private Node m_Wild = null!;

    public bool IsBuilt => !m_Wild.Active;

    /// <summary>Tells what the building still takes or, while no materials for it can be found, whom the camp needs first.</summary>
    public void Explain()
    {
        var task = Tables.CampTasksConfig[m_Task];
        if (task.taskCondition is not [FilterTypeConstVal.CUR_ITEM_NUM, var material, var needed])
        {
            FloatingTip.Show(CampGoods.Goal(task));
            return;
        }

        double held = Math.Floor(Inventory.GetItem((int)material));
        bool canGather = NpcMgr.StepFinished(CampNpcBehaviorMgr.RichGuidStep) && held < needed;
        FloatingTip.Show(!canGather && Managers.GetCampGuidMgr().GetNextGoal() is { } first
            ? CampGoods.Goal(first)
            : $"{CampGoods.Goal(task)} · {held}/{needed}");
    }

    public void Show(bool built)
    {
        m_Wild.Active = !built;
        foreach (var part in m_Built)
            part.Active = built;
    }
}
