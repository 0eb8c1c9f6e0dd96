/*
 * Offers the rebuilding of the camp for the costs that Camp.GetBuildRepairCosts returns. A press
 * runs the base class's OnRepair, which calls Repair and, on success, hides the window, calls
 * BeginShow and, after ShowSeconds, EndShow. Those two only touch the scene and the panel; the
 * repair is already done by then.
 */
namespace Grimlet.Game;

/// <summary>The builder's bubble, which raises the camp again after a lost defence.</summary>
public sealed class CampRepairBuildUI : CampRepairWindow
{
    private static readonly Vector3 s_kitchen = new(4.43f, -24.54f, 0);

    [Bind] private FollowNode m_TaskAdaptNode = null!;
    [Bind] private Button m_RewardBtn = null!;

    protected override float ShowSeconds => 2.5f;

    public void SetFollowNode(Node adaptNode) => m_TaskAdaptNode.SetFloowNode(adaptNode);

    protected override void InitOnceInfo()
    {
        m_RewardBtn.OnClick(OnRepair);
        Bill.ShowNeeds(Camp.GetBuildRepairCosts());
        PriceTag.ShowBill(m_RewardBtn, !Bill.IsAffordable);
    }

    /// <summary>
    /// A bill found too high when the window opened stops here without calling Camp.RepairBuild,
    /// and OnRepair then shows the tip.
    /// </summary>
    protected override bool Repair() => Bill.IsAffordable && Camp.RepairBuild();

    protected override void BeginShow(ICampPanel panel)
    {
        var guide = Managers.GetCampGuidMgr();
        // Copied into a new list, so adding sites below leaves the guide's own collection
        // unchanged.
        List<Vector3> sites = [.. guide.GetBuidWallPoss()];
        if (guide.GetStepFinished(CampNpcBehaviorMgr.Worker01Step))
            sites.AddRange(guide.GetBuidPoss());
        if (guide.GetStepFinished(CampNpcBehaviorMgr.CookStep))
            sites.Add(s_kitchen);

        foreach (var site in sites)
            Global.gApp.gResMgr.InstantiateObj(EffectConfig.Build_1).Position = site;
    }

    protected override void EndShow(ICampPanel panel)
    {
        panel.FreshMainBuildState();
        panel.FreshCampLvState(true);
        panel.FreshNpcDropRes(false);
        panel.SetWorkerActive(true);
    }
}
