/*
 * Matches the camp's survivors to the slots in m_CurTaskList. OnUpdate calls CreateNpc once a
 * frame until m_CreateIndex reaches the end of the list; when the slots are drawn anew,
 * FreshAllNpcTaskState reuses those present and makes the missing ones at once. When the slots are
 * filled, RefreshAtOpening shows drops and tasks and queues the offers. The drop field holds the
 * same list of survivors, so it sees newcomers without being told.
 */
namespace Grimlet.Game;

// The survivors: one for each slot, made one a frame and kept while the page is hidden.
public sealed partial class CampsiteUI
{
    private const string InventorId = "Npc_drstrange";
    private const string TraderId = "Npc_recycle";
    private const int NoSlot = -1;
    private const int TipSurvivorsWait = 133035;
    private const float FacingCamera = 180f;
    private const float FacingSpread = 35f;

    private readonly List<NpcBehavior> m_NpcBehav = [];
    private List<NpcQuestItemDTO> m_CurTaskList = [];
    /// <summary>
    /// The next slot to fill: those below it have their survivor, and a value equal to the list's
    /// count means that everyone is there.
    /// </summary>
    private int m_CreateIndex;
    private int m_TaskNpcBornNodeIndex;
    private NpcBehavior? m_Worker01Behaviro;
    private NpcBehavior? m_BoyBav;
    private bool m_OpeningRefreshDue;

    public IReadOnlyList<NpcBehavior> Residents => m_NpcBehav;

    /// <summary>Whether the refresh that follows an opening is still to come.</summary>
    public bool IsOpening => m_OpeningRefreshDue;

    public NpcBehavior? Trader => m_NpcBehav.Find(npc => npc.IsTargetNpc(TraderId));

    /// <summary>Hands the slots to the survivors again after they were drawn anew. Nobody is moved or sent away.</summary>
    public void FreshAllNpcTaskState()
    {
        m_CurTaskList = Survivors.NpcQuestList;
        m_OpeningRefreshDue = true;
        // A copy, since matches are struck off it and CreateNpc adds to the real list meanwhile.
        // With slots A, B, A and residents A and C, the first A is reused, B and a second A are
        // made, and C is left over.
        var unmatched = m_NpcBehav.ToList();
        m_CreateIndex = 0;
        while (m_CreateIndex < m_CurTaskList.Count)
        {
            var slot = m_CurTaskList[m_CreateIndex];
            if (unmatched.Find(npc => npc.IsTargetNpc(slot.npcId)) is not { } match)
            {
                CreateNpc();
                // CreateNpc has already moved m_CreateIndex on, so the loop advances without a
                // step here.
                continue;
            }

            unmatched.Remove(match);
            match.Init(slot, m_CreateIndex++);
        }

        // Those left over get a blank quest under their own id and the index -1, so that no
        // message about a real slot finds them.
        unmatched.ForEach(npc => npc.Init(new NpcQuestItemDTO(npc.GetNpcId()), NoSlot));
    }

    public void SetWorkerActive(bool state) => m_NpcBehav.ForEach(npc => npc.SetWorkerActive(state));

    public void PlayNPCheerAnim(float seconds) => m_NpcBehav.ForEach(npc => npc.PlayCheerAnim(seconds));

    /// <summary>Everyone drops a heart and cheers until <see cref="ResetOriAnim"/>.</summary>
    public void PlayNPCheerAnimAndAddDropRes()
    {
        m_NpcBehav.ForEach(npc => npc.PlayCheerAnim(Survivors.ForceAddHeart(npc.GetQuestItem())));
        SaveDrops();
    }

    public void ResetOriAnim() => m_NpcBehav.ForEach(npc => npc.ResetOriAnim());

    public void FreshNpcDropRes(bool withDelay) => m_NpcBehav.ForEach(npc => npc.FreshDropInfo(withDelay));

    public void FreshNpcDropRes(float minDelay, float maxDelay)
    {
        m_NpcBehav.ForEach(npc => npc.FreshDropRes(minDelay, maxDelay));
        // Hearts that lie about already are taken up and rain down again after the shortest delay.
        After(minDelay, DropField.RainAgain);
    }

    private static void SaveDrops()
    {
        Survivors.SaveData();
        Events.Broadcast(MsgIds.CampRedTips);
    }

    private void FreshDropRedHeartData()
    {
        if (!NpcMgr.StepFinished(CampNpcBehaviorMgr.Worker01Step))
            return;

        // Recorded pickups are flushed before new hearts are made, and one save after the loop
        // covers both.
        m_RedHeartPickRecord.Flush(false);
        m_NpcBehav.ForEach(npc => npc.FreshDropRedHeartData());
        SaveDrops();
    }

    /// <summary>
    /// The index is the one Init gave the survivor. A slot still waiting for its survivor finds
    /// nobody, and the message is dropped.
    /// </summary>
    private void TaskStateChanged(int taskIndex, int taskState) =>
        m_NpcBehav.Find(npc => npc.GetTaskIndex() == taskIndex)?.FreshTaskState(false);

    private void RefreshAtOpening()
    {
        // Cleared first, so that this runs once for each time the flag is set.
        m_OpeningRefreshDue = false;
        foreach (var npc in m_NpcBehav)
        {
            npc.FreshDropInfo(true);
            npc.FreshTaskState(true);
        }

        if (!Camp.IsIntact)
            m_NpcBehav.Find(npc => npc.IsTargetNpc(GameConstVal.Npc_OldWoman))?.ShowPlotUi();

        FreshCampDropRes(true);
        FreshGuardInfo();
        InTurn(GenerateGuardUi);
        InTurn(OfferCoinBox);
        InTurn(TellWhenFull);
    }

    /// <summary>What the survivors drop by themselves has an end until it is swept up; what activities earn has none.</summary>
    private static void TellWhenFull()
    {
        // Worked out before the flag below is overwritten. Full and not yet told shows the tip;
        // still full at the next opening stays silent; ground that is no longer full clears the
        // flag, so the next filling is told again.
        bool isNews = Survivors.GroundIsFull && !Survivors.ToldOfFullGround;
        Survivors.ToldOfFullGround = Survivors.GroundIsFull;
        if (isNews)
            FloatingTip.Show(TipSurvivorsWait, $"{Survivors.DropsLyingAbout + Drops.GetCurDropResCount()}");
    }

    private void CreateNpc()
    {
        var slot = m_CurTaskList[m_CreateIndex];
        var npc = Global.gApp.gResMgr.Instantiate<NpcBehavior>(Tables.CampNpcConfig[slot.npcId].NpcPath, Scene.NpcNode);
        npc.Node.Position = BirthplaceOf(slot);
        // Gives an angle between 145 and 215 degrees.
        npc.Node.LocalAngle = FacingCamera + Rng.Range(-FacingSpread, FacingSpread);
        // The survivor gets the current index, then the count moves on. It must move exactly once
        // a call, as both callers wait for it to reach the end.
        npc.Init(slot, m_CreateIndex++);
        m_NpcBehav.Add(npc);
        switch (slot.npcId)
        {
            case GameConstVal.Npc_Boy:
                m_BoyBav = npc;
                npc.Node.Active = Survivors.GetShowBoyNpcState();
                break;
            case GameConstVal.Npc_OldWoman:
                Misc.GetAndResetHasOpenCampState();
                npc.SetForceNoTaskNodeState(true);
                HangOver(npc, m_OldWamonIcon);
                break;
            case InventorId:
                HangOver(npc, m_DrstrangeIcon);
                break;
            case TraderId:
                HangOver(npc, m_RecycleIcon);
                break;
            case SpecialItemIdConstVal.NPC_WORKER01_STR:
                // The first builder made is kept. He may appear after the page's own refreshes
                // have run, so he is sent to the ruin here as well.
                m_Worker01Behaviro ??= npc;
                SendWorkerToRuin();
                break;
        }
    }

    /// <summary>
    /// The order of the arms decides. The old woman and the cook have their places whatever their
    /// task; anyone else with an unreceived task takes the next task place while there are some.
    /// With two places, a third such survivor falls through to the arms below, as do those without
    /// such a task.
    /// </summary>
    private Vector3 BirthplaceOf(NpcQuestItemDTO slot) => slot.npcId switch
    {
        GameConstVal.Npc_OldWoman => Scene.OldWomanBornNode.Position,
        CampNpcBehaviorMgr.CookerName => CampScene.PointIn(Rng.Pick(Scene.CookBornNode.Children)),
        _ when slot.state == NpcState.UnReceived && m_TaskNpcBornNodeIndex < Scene.TaskNpcBronNode.Children.Count =>
            Scene.TaskNpcBronNode.Children[m_TaskNpcBornNodeIndex++].Position,
        GameConstVal.Npc_Boy => CampScene.PointIn(Scene.BoyBornNode),
        InventorId => CampScene.PointIn(Scene.DrStrangeBornNode),
        TraderId => CampScene.PointIn(Scene.RecycleBornNode),
        _ => CampScene.PointIn(Rng.Pick(Scene.NoTaskNpcBornNode.Children)),
    };

    private static void HangOver(NpcBehavior npc, FollowNode icon)
    {
        icon.SetFloowNode(npc.GetTaskUINode());
        npc.SetForceHasOutlineEffect();
    }

    /// <summary>While the lodge lies in ruins the builder waits in front of it, under the repair button.</summary>
    private void SendWorkerToRuin()
    {
        // GenerateUiNodeState refreshes his marks and also answers whether he should wait at the
        // ruin; on false he stays where he is.
        if (m_Worker01Behaviro is not { } worker || !worker.GenerateUiNodeState())
            return;

        worker.Node.Position = Scene.WorkerBornNode.Position;
        worker.Node.LocalAngle = FacingCamera;
        HangOver(worker, m_RepairBuildIcon);
    }
}
