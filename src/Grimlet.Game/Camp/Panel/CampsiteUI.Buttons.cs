/*
 * Connects the panel's buttons to their windows and turns taps on the scene into the same actions.
 * BindButtons sets the handlers and, through Pin, ties some buttons to nodes of the camp, so Scene
 * must be there before it runs. Most windows open through Open or OpenBill, which first bring in
 * what the player has gathered. CheckClick and FreshBillboardText remember the last press and the
 * last wait shown between calls; CheckClick has to run every frame, or it misses a press or a
 * release.
 */
namespace Grimlet.Game;

// The buttons, the billboard, and taps on the camp itself.
public sealed partial class CampsiteUI
{
    private const int TipNoVideosLeft = 1007;
    private const int TipGiftsFell = 133582;
    private const float RayLength = 10_000f;
    private const float TapReach = 30f;
    /// <summary>
    /// The shifts bind tighter than the bar, so this is a mask with one bit for each of the two
    /// layers.
    /// </summary>
    private const int TapLayers = 1 << GameConstVal.BossLayer | 1 << GameConstVal.MainRoleLayer;

    [Bind] public Button RepariBonFire = null!, RepariMovie = null!, RepariSlider = null!, RepairCook = null!;

    [Bind] private Button m_NameBg = null!, m_ResourceBtn = null!, m_Buff = null!, m_team = null!, m_BadgeIconBtn = null!;
    [Bind] private Button m_AdIconBtn = null!, m_ExcavatorIconBtn = null!, m_DrstrangeIconBtn = null!, m_RecycleIconBtn = null!;
    [Bind] private Button m_OldWamonIconBtn = null!, m_RepairBuildIconBtn = null!, m_BtnRandompass = null!;
    [Bind] private FollowNode m_AdIcon = null!, m_ExcavatorIcon = null!, m_DrstrangeIcon = null!, m_RecycleIcon = null!;
    [Bind] private FollowNode m_OldWamonIcon = null!, m_RepairBuildIcon = null!, m_CarIcon = null!;
    [Bind] private Node m_CampViewNode = null!, m_Signs = null!, m_EyeNode = null!;
    [Bind] private Text m_AdCountDown = null!;

    /// <summary>
    /// Seconds last written on the billboard, or -1 while nothing is counted down.
    /// </summary>
    private int m_ShownWait = -1;
    /// <summary>
    /// Where the present press began, or null if it began on the interface.
    /// </summary>
    private Vector2? m_PressedAt;

    private static CampResDropMgr Drops => Managers.GetCampResDropMgr();

    /// <summary>Shows or hides all that can be tapped over the camp, which a close view would push under the bars.</summary>
    public void SetEyeNodeState(bool enable) => m_Signs.Active = m_TaskStateNode.Active = enable;

    /// <summary>Offers or withdraws the close view of an activity.</summary>
    public void ShowEye(NPCBhvrBase activity, bool shown) => EyeOf(activity).Node.Active = shown;

    public void HideRepairButton(RepairGoodsType building)
    {
        // Whatever is not named here falls to the cook's button, so a new kind of building needs
        // its own case.
        var button = building switch
        {
            RepairGoodsType.Slider => RepariSlider,
            RepairGoodsType.BoneFire => RepariBonFire,
            RepairGoodsType.Movie => RepariMovie,
            _ => RepairCook,
        };
        button.Node.Active = false;
    }

    /// <summary>The billboard's video is over.</summary>
    public void CompleteAds(bool ended)
    {
        // A video that was broken off grants nothing.
        if (!ended)
            return;

        Drops.CampResAdComplet();
        FloatingTip.Show(TipGiftsFell);
        // The panel may be gone by the time the video ends. The gifts, the tip and the broadcast
        // do not depend on it; only the hearts and the drops on display do.
        if (this.IsAlive())
        {
            m_NpcBhvrReward.RainHearts();
            FreshCampDropRes(true);
        }

        Events.Broadcast(MsgIds.CampRedTips);
    }

    /// <summary>Opens a window, which shows what the player holds: so what he has just swept up is granted first.</summary>
    private static void Open(string panel)
    {
        // Without a current panel there is nothing to flush, and the window opens all the same.
        Current?.m_RedHeartPickRecord.Flush(true);
        Panels.OpenPanel(panel);
    }

    private static void Open(string panel, ClickEnum click)
    {
        ReportLogUtil.instance.SendClickLog(click);
        Open(panel);
    }

    private static void OpenMatBg() => Open(Wndid.CampMatBag, ClickEnum.CAMP_MAT);

    private static void OpenWeaponRaiseUi() => Open(Wndid.WeaponRaiseUI, ClickEnum.CAMP_WEAPON);

    private static void OpenCampTaskDetails() => Open(Wndid.CampTaskDetails, ClickEnum.CAMP_TASK);

    private static void OpenBadge()
    {
        // Until the worker's step is finished, a tap does nothing.
        if (NpcMgr.StepFinished(CampNpcBehaviorMgr.Worker01Step))
            Panels.OpenPanel(Wndid.CampBadgeUI);
    }

    private static void RespondBillboardClick()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.CAMP_TV);
        // There are three outcomes: no videos left gives a tip, a video that is ready asks for
        // consent, and one still on its wait gives no answer here.
        if (!Drops.HasAdDropResTimes())
            FloatingTip.Show(TipNoVideosLeft);
        else if (Drops.GetHasDropResAd())
            Panels.OpenPanel(Wndid.ConfirmLookAdUI);
    }

    private static void Pin(Button button, Node anchor, Action clicked)
    {
        // A button with no FollowNode above it stays where it is and only gets its handler.
        button.Node.GetInParents<FollowNode>()?.SetFloowNode(anchor);
        button.OnClick(clicked);
    }

    /// <summary>Opens a window that lets currency stand in for missing materials, so those that lie about are gathered first.</summary>
    private void OpenBill(string panel)
    {
        DropField.GatherMaterials();
        Open(panel);
    }

    /// <summary>
    /// The button is found by name, the activity's DropPoint followed by "Eye", so each activity of
    /// the scene needs such a child under m_EyeNode.
    /// </summary>
    private Button EyeOf(NPCBhvrBase activity) => m_EyeNode.Child($"{activity.DropPoint}Eye").Require<Button>();

    private void BindButtons()
    {
        m_NameBg.OnClick(() => Open(Wndid.CampDetailUI, ClickEnum.CAMP_DETAIL));
        m_ResourceBtn.OnClick(OpenResourceDetail);
        m_team.OnClick(OpenTeam);
        m_BadgeIconBtn.OnClick(OpenBadge);
        m_RecycleIconBtn.OnClick(OpenMatBg);
        m_DrstrangeIconBtn.OnClick(OpenWeaponRaiseUi);
        m_OldWamonIconBtn.OnClick(OpenCampTaskDetails);
        m_RepairBuildIconBtn.OnClick(OpenReapairBuild);
        Pin(m_Buff, Scene.BadgeNode, OpenCampBuff);
        Pin(m_ExcavatorIconBtn, Scene.SecondWpnUpNode, OpenSecWeaponRaiseUi);
        Pin(m_AdIconBtn, Scene.BillboardNode, RespondBillboardClick);
        Pin(m_BtnRandompass, Scene.CarNode, () => Panels.OpenPanel(Wndid.RoadTripUI));
        InitRepairNode();
        InitEyeNode();
    }

    private void InitRepairNode()
    {
        Pin(RepariBonFire, Scene.RepairBonFireNode, () => OpenBill(Wndid.CampRepairFireUI));
        Pin(RepariMovie, Scene.RepairMovieNode, () => OpenBill(Wndid.CampRepairMovieUI));
        Pin(RepariSlider, Scene.RepairSliderNode, () => OpenBill(Wndid.CampRepairSlideUI));
        Pin(RepairCook, Scene.RepairCookNode, () => OpenBill(Wndid.CampRepairCookUI));
    }

    private void InitEyeNode()
    {
        foreach (var activity in Scene.Activities.All)
            Pin(EyeOf(activity), activity.EyeAnchor, () => Watch(activity.Eye));
    }

    private void Watch(BaseEyeAct eye)
    {
        Global.gApp.gResMgr.Instantiate<CampViewBack>(Wndid.CampViewBack, m_CampViewNode).SetEyeAct(eye, this);
        // The marks go only after the close view has been made, which is given this panel as well.
        SetEyeNodeState(false);
    }

    private void OpenReapairBuild()
    {
        // The window needs all three: the inventor's step finished, something to repair, and a
        // worker for it to follow.
        if (!NpcMgr.StepFinished(CampNpcBehaviorMgr.DrstrangeGuidStep) || Camp.IsIntact || m_Worker01Behaviro is not { } worker)
            return;

        OpenBill(Wndid.CampRepairBuildUI);
        // The window can be fetched only after OpenBill has opened it, and it is skipped if it did
        // not open.
        Panels.GetOpenPanelCompent<CampRepairBuildUI>(Wndid.CampRepairBuildUI)?.SetFollowNode(worker.GetTaskUINode());
    }

    private void FreshBillboardText()
    {
        // Waiting means that videos are left today or not yet used up, but the next is not ready;
        // with none left the button stays active, so that a tap can say so.
        bool waits = Drops.HasAdDropResTimes() && !Drops.GetHasDropResAd();
        // Elapsed milliseconds are cut to whole seconds: 12,900 counts as 12, which is taken from
        // SecondsBetweenVideos.
        int wait = waits ? CampResDropMgr.SecondsBetweenVideos - (int)(Drops.GetAdResDropDtTime() / 1000) : -1;
        m_AdIconBtn.Interactable = !waits;
        m_AdCountDown.Node.Active = waits;
        // The text is written again only when the second has changed.
        if (waits && wait != m_ShownWait)
            m_AdCountDown.Value = WJMath.FormateTimeMMSS(wait);
        // Stored also when nothing waits, as -1, so the first second of the next wait differs and
        // is written.
        m_ShownWait = wait;
    }

    private void CheckClick()
    {
        bool isOnScene = World.Get<UiSystem>().HitTest(Input.PointerPosition) is null;
        // A press on the interface clears the start, so letting go over the camp afterwards is no
        // tap.
        if (Input.PointerPressed)
            m_PressedAt = isOnScene ? Input.PointerPosition : null;

        // Who moves on sweeps up finds.
        bool isTap = Input.PointerReleased && isOnScene && m_PressedAt is { } start && Vector2.Distance(start, Input.PointerPosition) < TapReach;
        // Both ends must lie on the scene and less than 30 apart: a pointer that moved 29 has
        // tapped, one that moved 30 has not.
        if (!isTap)
            return;

        var ray = Scene.Camera.ScreenRay(Input.PointerPosition);
        if (!Physics.Pick(ray.Origin, ray.Direction, RayLength, TapLayers, out var hit))
            return;

        // The guard is known by his tag, everyone else by a component on the collider's node or
        // above it. A survivor is tried before a sight, so he wins where both are found.
        if (hit.Collider.Node.Tag == GameConstVal.MainRoleTag)
            m_GuardRewardNodeComp.OrNull()?.AddReward();
        else if (hit.Collider.Node.GetInParents<NpcBehavior>() is { } npc)
            Tap(npc);
        else
            hit.Collider.Node.GetInParents<ICampSight>()?.Explain();
    }

    private static void Tap(NpcBehavior npc)
    {
        // Three survivors open a window of their own once their guide step is finished. Before
        // that they answer like the rest, through RespondClick.
        bool tasksAreOpen = NpcMgr.StepFinished(CampNpcBehaviorMgr.RichGuidStep);
        if (npc.IsTargetNpc(InventorId) && NpcMgr.StepFinished(CampNpcBehaviorMgr.DrstrangeGuidStep))
            OpenWeaponRaiseUi();
        else if (npc.IsTargetNpc(TraderId) && tasksAreOpen)
            OpenMatBg();
        else if (npc.IsTargetNpc(GameConstVal.Npc_OldWoman) && tasksAreOpen)
            OpenCampTaskDetails();
        else
            npc.RespondClick();
    }

    private static void OpenResourceDetail() => Open(Wndid.CampResourcesDetailUI, ClickEnum.CAMP_RESOURCE);

    private static void OpenCampBuff() => Open(Wndid.CampBUFF, ClickEnum.CAMP_BUFF);

    private static void OpenTeam() => Open(Wndid.CampSkillDetail);

    /// <summary>
    /// Goes through OpenBill, so loose materials are gathered before the window shows its prices.
    /// </summary>
    private void OpenSecWeaponRaiseUi() => OpenBill(Wndid.WeaponSecRaiseUI);
}
