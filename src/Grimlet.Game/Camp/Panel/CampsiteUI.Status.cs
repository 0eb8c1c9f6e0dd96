/*
 * Sets which buildings, signs and buttons show, from the finished guide steps and the state of the
 * camp. FreshNodeInfo runs the whole set without force at an opening, while the guide calls single
 * methods with force to show a thing before its step counts as finished. Most of the button
 * refreshes end in Reveal, which switches a widget and adds the flourish. The Build methods play
 * an effect, hold input and only then refresh the building and start its dialogue.
 */
using static Grimlet.Game.CampNpcBehaviorMgr;

namespace Grimlet.Game;

// What stands in the camp and what the page says about it. Forced by the guide, a refresh reveals its widgets with a flourish.
public sealed partial class CampsiteUI
{
    /// <summary>
    /// These points place only the building effect; they don't move the buildings.
    /// </summary>
    private static readonly Vector3 s_cinemaPosition = new(8.24f, 5.47f, 0);
    private static readonly Vector3 s_slidePosition = new(-6.68f, -27.73f, 0);
    private static readonly Vector3 s_robotArmPosition = new(6.78f, -19.72f, 0);

    [Bind] private Node m_NameEffectNode = null!, m_BuffUpgrade = null!, m_teamUpgrade = null!, m_TaskDone = null!;
    [Bind] private Text m_CampName = null!, m_CurNpcNum = null!, m_MaxNpcNum = null!;
    [Bind] private CampsiteUI_ResourceItemUI m_ResourceItemUI = null!;

    private RowPool<CampsiteUI_ResourceItemUI> m_ResourceRows = null!;

    /// <summary>The level whose buildings stand; 0 before the builder has come.</summary>
    private static int BuiltLevel => NpcMgr.StepFinished(Worker01Step) ? Survivors.CalCampLevel() : 0;

    /// <summary>Redraws everything. A hidden page waits for its next opening.</summary>
    public void FreshNodeInfo()
    {
        if (m_Scene is not { Node.Active: true })
            return;

        FreshBuild(false);
        FreshCakeBuild(false);
        FreshSlderBuild();
        FreshRobotArmBuild();
        FreshMovieBuild();
        FreshCampLvState(false);
        FreshRecycleAndResState(false);
        FreshFiveStepIconState(false);
        FreshForStepIconState(false);
        FreshCampStateInfo();
        SendWorkerToRuin();
    }

    public void FreshBuild(bool withEffect)
    {
        bool isBuilt = NpcMgr.StepFinished(Worker01Step);
        Reveal(m_AdIcon.Node, Worker01Step, withEffect);
        // A forced reveal keeps the badge button back even if the step is finished;
        // FreshBadgeByGuid brings it out later with its own flourish.
        m_BadgeIconBtn.Node.Active = isBuilt && !withEffect;
        Scene.HeartSigns.Active = isBuilt;
        FreshMainBuildState();
        Scene.ShowColliders(BuiltLevel);
        CommonUI.Current?.SetHeartNodeEnable(isBuilt);
    }

    public void FreshMainBuildState() => Scene.ShowBuildings(BuiltLevel, Camp.IsIntact);

    public void FreshCampLvState(bool forceShow)
    {
        // The builder is null until his slot has been filled, hence the null check.
        m_Worker01Behaviro?.GenerateUiNodeState();
        bool hasWall = forceShow || NpcMgr.StepFinished(WorkerStep);
        m_NameBg.Node.Active = hasWall;
        m_RepairBuildIcon.Node.Active = !forceShow && !Camp.IsIntact;
        // With the step finished but the camp damaged, the name and the repair icon show and the
        // wall doesn't. Force shows name and wall whatever the state, and hides the repair icon.
        Scene.ShowWall(forceShow || (hasWall && Camp.IsIntact));
        if (forceShow)
            UiTools.GetEffect(EffectConfig.Ui_anniuchuxian_2, m_NameEffectNode);
    }

    public void FreshAllCampBuildState(bool forceShow)
    {
        FreshMainBuildState();
        FreshCampLvState(forceShow);
    }

    public void FreshCakeBuild(bool forceShow) => Scene.Kitchen.Show(forceShow || NpcMgr.StepFinished(CookStep));

    public void FreshSlderBuild()
    {
        Scene.Slide.Show(Camp.GetSliderActiveOpen());
        Scene.Activities.SetSliderState(!Camp.GetNeedRepairSlider());
    }

    public void FreshMovieBuild() => Scene.Cinema.Show(Camp.GetMovieActiveOpen());

    /// <summary>
    /// One answer goes to both the arm and its icon, so they can't disagree.
    /// </summary>
    public void FreshRobotArmBuild() => m_ExcavatorIcon.Node.Active = Scene.RobotArm.Active = Camp.GetRobortArmOpen();

    /// <summary>
    /// The cinema and the slide are redrawn from Camp's state, so the repair has to be recorded
    /// before this call to show. Other kinds of building change nothing here.
    /// </summary>
    public void ShowRepaired(RepairGoodsType building)
    {
        switch (building)
        {
            case RepairGoodsType.BoneFire:
                Scene.Activities.MFireEffect.Active = true;
                break;
            case RepairGoodsType.Movie:
                Scene.Activities.MMovieGo.Active = true;
                FreshMovieBuild();
                break;
            case RepairGoodsType.Slider:
                FreshSlderBuild();
                break;
        }
    }

    public void FreshRecycleAndResState(bool forceShow)
    {
        Reveal(m_RecycleIcon.Node, RichGuidStep, forceShow);
        // Copied after Reveal, so the stock button follows a forced reveal too, without a second
        // flourish.
        m_ResourceBtn.Node.Active = m_RecycleIcon.Node.Active;
    }

    public void FreshFiveStepIconState(bool forceShow)
    {
        Reveal(m_DrstrangeIcon.Node, DrstrangeGuidStep, forceShow);
        Reveal(m_Buff.Node, DrstrangeGuidStep, forceShow);
    }

    public void FreshForStepIconState(bool forceShow) => Reveal(m_OldWamonIcon.Node, OldWomanStep, forceShow);

    public void FreshBadgeByGuid() => Reveal(m_BadgeIconBtn.Node, Worker01Step, forced: true);

    public void FreshCampStateInfo()
    {
        int level = Survivors.CalCampLevel();
        m_CurNpcNum.Value = $"{Survivors.GetTotalNum(true)}";
        m_MaxNpcNum.Value = $"{CampLevelLook.Capacity(level)}";
        // Levels count from 1 and the array from 0: level 1 reads entry 0. A level of 0 would
        // throw here, unlike in BuiltLevel, where 0 is a valid answer.
        m_CampName.Value = Tip.Text(GeneralSetting.Ints(GeneralConfigConstVal.CAMP_LEVELS)[level - 1]);
        m_ResourceRows.Fill(CampGoods.DailyUpkeep().Keys, (row, itemId) => row.Show(itemId));
        BuffUpdateUI(level);

        // Has to come before the assignment below: the old Active value tells whether the button
        // is only now appearing. Otherwise each UIFresh message would replay the flourish.
        if (Misc.Rescue == 1 && !m_team.Node.Active)
            Flourish(m_team.Node);
        m_team.Node.Active = Misc.Rescue == 1;
        m_teamUpgrade.Active = Misc.CanRescueLevelUp();
        m_TaskDone.Active = CampTaskDetails.RewardCount > 0;
    }

    public void BuffUpdateUI(int campLv)
    {
        Survivors.InitCampBuff(true);

        // The first buff grows with the population and cannot be bought.
        m_BuffUpgrade.Active = Tables.CampBuffConfig.items.Skip(1).Any(row => campLv >= row.campLevel && new CampBuffOffer(row).CanUpgrade);
    }

    /// <summary>The icon of an item in the stock's bar, if it is in sight.</summary>
    public Node? CounterOf(int itemId) => m_ResourceRows.Rows.FirstOrDefault(row => row.ItemId == itemId && row.Node.ActiveInTree)?.Icon;

    public void BuildMovie(int plotId) => Build(s_cinemaPosition, plotId, FreshMovieBuild);

    public void BuildSlider(int plotId) => Build(s_slidePosition, plotId, FreshSlderBuild);

    public void BuildRobotArm(int plotId) => Build(s_robotArmPosition, plotId, () =>
    {
        // The refresh comes first, so that the icon is switched on before the flourish plays on
        // its button.
        FreshRobotArmBuild();
        Flourish(m_ExcavatorIconBtn.Node);
    });

    private static void Flourish(Node widget) => UiTools.GetEffect(EffectConfig.Ui_anniuchuxian_1, widget);

    private static void Reveal(Node widget, int step, bool forced)
    {
        // Without force this also hides a widget whose step is unfinished, so an unforced refresh
        // can undo an earlier forced one.
        widget.Active = forced || NpcMgr.StepFinished(step);
        if (forced)
            Flourish(widget);
    }

    private void Build(Vector3 position, int plotId, Action show)
    {
        ShowEffect(EffectConfig.Build_1, position);
        // Input is held for the three build seconds on the scene's clock; then the building shows,
        // and the dialogue follows it.
        Unveil(show, () => DialogueUI.Play(plotId), ignoreSceneTimeScale: false);
    }
}
