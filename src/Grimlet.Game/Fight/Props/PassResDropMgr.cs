/*
 * Turns a pass's settings into planned drops, which PropMgr then rolls and puts down. One Init
 * method has to run first, since InitCommon stores the pass, the map node and the sole kill mode
 * that the planners and placing methods read. Each planner then hands its count to that kill mode,
 * or starts a DropStream that calls one of the Add methods at intervals. Camp resources and
 * step-up chips keep their streams in fields, because AddPropByMonster draws on them too.
 */
namespace Grimlet.Game;

/// <summary>
/// Plans what a pass drops besides its monsters' own rows: weapon chips, camp resources, step-up chips and garbage piles. They come
/// by the clock, or by kill progress when killing is the level's only objective, and land out of sight.
/// </summary>
public sealed class PassResDropMgr
{
    private const float MinTime = 50;
    private const float MaxTime = 150;
    private const int MinGarbageTime = 5;
    private const int MaxGarbageTime = 9;
    private const float VehiclePassFirstStepUp = 1;
    private const int StepUpDropType = 1;
    private const int CampSourceDropType = 2;

    private readonly DropStream m_CampSources = new();
    private readonly DropStream m_StepUpChips = new();

    private PassItem m_CurPassItem = null!;
    private Node? m_MapBornNode;
    /// <summary>
    /// Set only when the fight has exactly one task mode and that is a KillMonstersMode; null sends
    /// the planners to the clock.
    /// </summary>
    private KillMonstersMode? m_SoleKillMode;
    private int m_CampSourceDropId;
    /// <summary>
    /// Item ids, each followed by its chance, which PropMgr rolls as pairs; for an empty list it
    /// drops nothing.
    /// </summary>
    private int[] m_WpnStepUpFallParam = [];

    private static FightScene Scene => FightScene.Current;

    private static PropMgr Props => Scene.GetPropMgr();

    private static PassItem? LinePass => Passes.GetPassItem();

    public void InitNormal(PassItem passItem, Node? mapBornNode)
    {
        InitCommon(passItem, mapBornNode);
        PlanCampSources(passItem.sourceParam, RandomWindow());
        PlanStepUps(passItem, RandomWindow());
        if (Passes.CheckCanDropGarbage(passItem))
            PlanGarbage();
    }

    public void InitBranch(PassItem passItem, Node? mapBornNode)
    {
        InitCommon(passItem, mapBornNode);
        PlanCampSources(passItem.sourceParam, RandomWindow());
        PlanStepUps(LinePass, RandomWindow());
    }

    /// <summary>
    /// Camp resources and step-up chips are left to dying monsters here, with no clock and no kill
    /// mode; weapon chips still follow InitCommon.
    /// </summary>
    public void InitChallenge(PassItem passItem, Node? mapBornNode)
    {
        InitCommon(passItem, mapBornNode);
        if (passItem.sourceParam is [var dropId, var count])
        {
            m_CampSourceDropId = dropId;
            m_CampSources.PlanForMonsters(Raised(count, GameConstVal.PlayerSkillSource));
        }
        m_WpnStepUpFallParam = LinePass?.stepUpFallParam ?? [];
        m_StepUpChips.PlanForMonsters(Raised(passItem.stepUpFallTimes, GameConstVal.PlayerSkillStepSource));
    }

    public void InitCar(PassItem passItem, Node? mapBornNode)
    {
        InitCommon(passItem, mapBornNode);
        // The pass's own two entries only switch camp resources on; the row id and the count come
        // from the line's pass.
        if (passItem.sourceParam.Length == 2)
            PlanCampSources(LinePass?.sourceParam, MinTime);
        PlanStepUps(LinePass, MinTime, VehiclePassFirstStepUp);
    }

    public void InitCamp(PassItem passItem, Node? mapBornNode) => InitCommon(passItem, mapBornNode);

    /// <summary>A monster that is marked for resources has died.</summary>
    public void AddPropByMonster(int dropType, Vector3 position)
    {
        // A successful take is not handed back when PropMgr's roll misses or its gate refuses the
        // item.
        if (dropType == CampSourceDropType && m_CampSources.TryTakeForMonster())
            Props.AddProp(position, m_CampSourceDropId, 1);
        else if (dropType == StepUpDropType && m_StepUpChips.TryTakeForMonster())
            Props.AddProp(position, m_WpnStepUpFallParam);
    }

    public bool AddWpnChipDropProp(int dropId) => PlaceAt(GetCanAddPropNode(), spot => Props.AddWpnChipPropByPass(spot, dropId));

    public bool AddSourceDropProp(int dropId) => PlaceAt(GetResourceNode(), spot => Props.AddProp(spot, dropId, 1));

    public bool AddCampSourceDropProp(int[] dropResInfo) => PlaceAt(GetResourceNode(), spot => Props.AddProp(spot, dropResInfo));

    public bool AddGargabeProp() => PlaceAt(GetCanAddPropNode(), spot =>
    {
        Props.AddGargabe(spot);
        Passes.DropGarbage(m_CurPassItem);
    });

    /// <summary>A clear spawn point out of sight: the first one round the ring, from a random start in a random direction.</summary>
    public Node? GetCanAddPropNode() => BornNode.AnyUsable(Scene.GetOutCameraBornNodes())?.Node;

    private static float RandomWindow() => Rng.Range(MinTime, MaxTime);

    private static int Raised(int count, string bonus) =>
        Scene.GetMainPlayerComp().GetPlayerSkillMgr().GetPlayerSkillRandom(count, bonus, 0);

    /// <summary>
    /// True means that a point was found, not that a pickup appeared, as the roll inside the action
    /// can still miss. Without a point the action is not run.
    /// </summary>
    private static bool PlaceAt(Node? point, Action<Vector3> drop)
    {
        if (point == null)
            return false;

        drop(point.Position.WithZ(0));
        return true;
    }

    /// <summary>
    /// Shares the window evenly, so count has to be above zero: 4 drops in 100 seconds give a first
    /// delay and an interval of 25. With a first delay of 1, 5 drops in 50 seconds fall due at 1,
    /// 11, 21, 31 and 41.
    /// </summary>
    private static void Run(DropStream stream, int count, float window, Func<bool> place, float? firstDelay = null)
    {
        stream.Plan(count);
        stream.Run(firstDelay ?? window / count, window / count, place);
    }

    /// <summary>In the vehicle pass resources come down the road; elsewhere they land out of sight.</summary>
    private Node? GetResourceNode()
    {
        if (m_CurPassItem.passType != PassTypeConstVal.Vehicle)
            return GetCanAddPropNode();
        return m_MapBornNode is { Children.Count: > 0 } ? Rng.Pick(m_MapBornNode.Children) : null;
    }

    private void InitCommon(PassItem passItem, Node? mapBornNode)
    {
        m_CurPassItem = passItem;
        m_MapBornNode = mapBornNode;
        m_SoleKillMode = Scene.GetTaskMgr().GetAllTaskMode() is [KillMonstersMode kill] ? kill : null;
        // Exactly two entries with a positive count are needed: [7, 3] plans 3 drops from row 7.
        // No skill bonus raises this count.
        if (passItem.chipParam is not [var dropId, > 0 and var count])
            return;

        if (m_SoleKillMode != null)
            m_SoleKillMode.SetWpnChipDropCount(dropId, count);
        else
            Run(new DropStream(), count, RandomWindow(), () => AddWpnChipDropProp(dropId));
    }

    private void PlanCampSources(int[]? sourceParam, float window)
    {
        if (sourceParam is not [var dropId, > 0 and var planned])
            return;

        int count = Raised(planned, GameConstVal.PlayerSkillSource);
        m_CampSourceDropId = dropId;
        // The kill branch does not reach Run, so the stream gets its count here; on the clock, Run
        // plans it again with the same count.
        m_CampSources.Plan(count);
        if (m_SoleKillMode != null)
            m_SoleKillMode.SetSourceDropCount(dropId, count);
        else
            Run(m_CampSources, count, window, () => AddSourceDropProp(dropId));
    }

    /// <summary>The kinds of chip are those of <paramref name="chipsOf"/>, their number is this pass's own.</summary>
    private void PlanStepUps(PassItem? chipsOf, float window, float? firstDelay = null)
    {
        // A missing line pass leaves the list empty, and the check below then plans nothing.
        m_WpnStepUpFallParam = chipsOf?.stepUpFallParam ?? [];
        int planned = m_CurPassItem.stepUpFallTimes;
        if (m_WpnStepUpFallParam.Length == 0 || planned <= 0)
            return;

        int count = Raised(planned, GameConstVal.PlayerSkillStepSource);
        m_StepUpChips.Plan(count);
        if (m_SoleKillMode != null)
            m_SoleKillMode.SetCampWpnChipResDropCount(m_WpnStepUpFallParam, Raised(planned, GameConstVal.PlayerSkillStepSource));
        else
            Run(m_StepUpChips, count, window, () => AddCampSourceDropProp(m_WpnStepUpFallParam), firstDelay);
    }

    private void PlanGarbage()
    {
        int count = m_CurPassItem.garbageFallTimes;
        if (count <= 0)
            return;

        // The seconds drawn are the window for all piles together: 3 piles in 6 seconds come 2
        // seconds apart.
        if (m_SoleKillMode != null)
            m_SoleKillMode.SetGarbagePropCount(count);
        else
            Run(new DropStream(), count, Rng.Range(MinGarbageTime, MaxGarbageTime + 1), AddGargabeProp);
    }
}
