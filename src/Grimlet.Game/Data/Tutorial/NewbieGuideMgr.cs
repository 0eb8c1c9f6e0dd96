namespace Grimlet.Game;

/// <summary>Decides which tutorial step may point at a button, and ends the step when that button is tapped.</summary>
public class NewbieGuideMgr : BaseDataMgr<NewbieGuideDTO>
{
    private const int TipUnknownStep = 3025;
    private const float ScrollDelay = 0.2f;

    /// <summary>When the player has seen what he has just achieved, on <see cref="Time.Elapsed"/>.</summary>
    private float m_ApplauseEnd;

    public NewbieGuideMgr() => OnInit();

    private static NewbieGuide Steps => Tables.NewbieGuideData;

    private static GameGuideMgr Overlay => Global.gApp.gGameCtrl.GameGuideMgr;

    public override void OnInit()
    {
        Init("newbieGuide");
        m_Data ??= new NewbieGuideDTO();
        foreach (var step in Steps.items)
        {
            m_Data.map.TryAdd(SaveKey.Of(step.id), WeaponStateConstVal.NONE);
            bool abandoned = step.quit == 1 && !IsDone(step.id) && IsDone(step.root_id);
            if (!abandoned)
                continue;

            MarkDone(step);
            m_Data.curId = 0;
        }

        if (m_Data.curId > 0 && Steps.Get(m_Data.curId) == null)
        {
            Log.Warning($"The saved tutorial step {m_Data.curId} no longer exists");
            m_Data.curId = 0;
        }

        SaveData();
    }

    public int GetCurGuideId() => m_Data.curId;

    /// <summary>Whether the next step is at this button.</summary>
    public bool GoesOnAt(NewbieGuideButton button) => EligibleSteps(button).Any();

    public void OnStart(NewbieGuideButton nButton) => WithTapsBlocked(() =>
    {
        foreach (var step in EligibleSteps(nButton))
        {
            if (!IsGoalAlreadyMet(step))
            {
                Start(step, nButton);
                return;
            }

            SkipGuide(step.root_id);
        }
    });

    public void OnClick(NewbieGuideButton nButton)
    {
        if (!IsPointedAt(nButton))
        {
            SkipFoundGuides(nButton);
            return;
        }

        WithTapsBlocked(() =>
        {
            bool leadsOn = Overlay.BlocksTaps;
            Events.Broadcast(MsgIds.rmGameGuideUi, nButton.m_NewbieButton.Node);
            Events.Broadcast(MsgIds.RmGuidePlotUi);
            if (leadsOn && EligibleSteps(nButton).FirstOrDefault() is { } step)
                Finish(step, nButton);
        });
    }

    /// <summary>Keeps the hand, which dims the screen, back from a celebration of this many seconds.</summary>
    public void AwaitApplause(float seconds) => m_ApplauseEnd = Time.Elapsed + seconds;

    /// <summary>
    /// Shows a step's hand and text. A guide's last step leaves the player free, and is done with that: it does not come back to one who
    /// has something else in mind, nor keep other guides waiting.
    /// </summary>
    public void DelayAddGameGuide(NewbieGuideButton nButton, NewbieGuideItem nConfig)
    {
        // A step that was offered twice may have been finished between the two delays.
        if (IsDone(nConfig.id))
            return;

        Events.Broadcast(MsgIds.AddGameGuideUi, nButton.m_NewbieButton.Node);
        ShowText(nConfig, fades: false);
        if (nConfig.post_id != 0 || !IsPointedAt(nButton))
            return;

        Overlay.Unblock();
        MarkDone(nConfig);
        m_Data.curId = 0;
        SaveData();
    }

    private static bool IsPointedAt(NewbieGuideButton button) => Overlay.Target is { } target && target == button.m_NewbieButton.Node;

    private static void ShowText(NewbieGuideItem step, bool fades) =>
        Events.Broadcast(MsgIds.AddGuidePlotUi, step.tips, step.tips_y, fades, false);

    private static void WithTapsBlocked(Action action)
    {
        Global.gApp.gGameCtrl.AddGlobalTouchMask();
        try
        {
            action();
        }
        finally
        {
            Global.gApp.gGameCtrl.RemoveGlobalTouchMask();
        }
    }

    /// <summary>A condition without a type or a target does not count, and so is met.</summary>
    private static bool IsMet(float[] condition) =>
        condition.Length < 2 || condition[0] == FilterTypeConstVal.NONE || FilterFactory.GetInstance().Filter(condition);

    private static float[] GuideCondition(NewbieGuideItem step) =>
        Steps.Get(step.root_id) is { condition: [_, ..] condition } ? condition : [FilterTypeConstVal.NONE];

    /// <summary>
    /// A guide to a second weapon or pet is pointless once the player has already looked at enough of them, and one to cores once he has
    /// fitted one.
    /// </summary>
    private static bool IsGoalAlreadyMet(NewbieGuideItem step) => GuideCondition(step) switch
    {
        [FilterTypeConstVal.WEAPON_UNLOCK, var kind, var goal, ..] when kind != ItemTypeConstVal.BASE_MAIN_WEAPON =>
            Weapons.OwnedWeapons((int)kind).Count(item => Weapons.GetWeaponOpenState(item.name) == WeaponStateConstVal.EXIST) >= goal,
        [FilterTypeConstVal.CUR_ITEM_NUM_BY_TYPE, ItemTypeConstVal.CORE, ..] => Managers.GetWeaponCoreMgr().HasFittedCore,
        _ => false,
    };

    /// <summary>Whether a step means this very button, and not its like in another row.</summary>
    private static bool IsAbout(NewbieGuideItem step, NewbieGuideButton button) =>
        FilterFactory.GetInstance().JudgeNewbieButton(GuideCondition(step), step, button);

    private bool IsDone(int stepId) => m_Data.map.GetValueOrDefault(SaveKey.Of(stepId)) == WeaponStateConstVal.EXIST;

    private void MarkDone(NewbieGuideItem step) => m_Data.map[SaveKey.Of(step.id)] = WeaponStateConstVal.EXIST;

    private IEnumerable<NewbieGuideItem> EligibleSteps(NewbieGuideButton button)
    {
        foreach (int id in button.m_NewbieGuideIds)
        {
            if (Steps.Get(id) is not { } step)
                FloatingTip.Show(TipUnknownStep, SaveKey.Of(id));
            else if (IsEligible(step, button))
                yield return step;
        }
    }

    private bool IsEligible(NewbieGuideItem step, NewbieGuideButton button)
    {
        bool otherGuideRuns = Steps.Get(m_Data.curId) is { } current && current.root_id != step.root_id;
        if (otherGuideRuns || IsDone(step.id) || !IsMet(step.condition) || !IsMet(step.condition1))
            return false;

        bool isNext = step.id == step.root_id || IsDone(step.pre_id);
        return isNext && IsAbout(step, button);
    }

    /// <summary>A guide has nothing to show to who has done by himself what it is about.</summary>
    private void SkipFoundGuides(NewbieGuideButton button)
    {
        foreach (int id in button.m_NewbieGuideIds)
        {
            if (IsDone(id) || Steps.Get(id) is not { condition1: [_, _, ..] opening } step)
                continue;

            bool onlyLeadsThere = step.id == step.root_id && step.post_id != 0;
            if (!onlyLeadsThere && IsMet(opening) && IsAbout(step, button))
                SkipGuide(step.root_id);
        }
    }

    private void SkipGuide(int rootId)
    {
        foreach (var step in Steps.items.Where(step => step.root_id == rootId))
        {
            MarkDone(step);
            // A skipped guide that stayed in progress would keep every other guide from starting.
            if (m_Data.curId == step.id)
                m_Data.curId = 0;
        }

        SaveData();
    }

    private void Start(NewbieGuideItem step, NewbieGuideButton button)
    {
        m_Data.curId = step.id;
        if (!string.IsNullOrEmpty(button.m_Param))
            DelayCallBack.On(button.Node, ScrollDelay, () => Events.Broadcast(MsgIds.ChangeScrollView4Guide));
        ShowAfter(step.delay, button, step);
        SaveData();
    }

    private void ShowAfter(float delay, NewbieGuideButton button, NewbieGuideItem step) => DelayCallBack.On(button.Node, delay, () =>
    {
        if (m_ApplauseEnd > Time.Elapsed)
            ShowAfter(m_ApplauseEnd - Time.Elapsed, button, step);
        else
            DelayAddGameGuide(button, step);
    });

    private void Finish(NewbieGuideItem step, NewbieGuideButton button)
    {
        MarkDone(step);
        var next = Steps.Get(step.post_id);
        if (next is { post_id: 0, onlyText: 1 })
        {
            m_Data.curId = 0;
            MarkDone(next);
            DelayCallBack.On(button.Node, next.delay, () => ShowText(next, fades: true));
        }

        SaveData();
        OfferNextStep(step.panel, button);
    }

    private void OfferNextStep(string panelName, NewbieGuideButton tapped)
    {
        StartButtonsUnder(tapped.Node.Parent ?? tapped.Node);
        if (string.IsNullOrEmpty(panelName))
            return;

        if (Panels.GetPanelCompent(panelName) is { } panel)
            StartButtonsUnder(panel.Node);
        else
            Log.Info(panelName + " 不存在 ！！！！！");
    }

    private void StartButtonsUnder(Node root)
    {
        foreach (var button in root.GetAllInChildren<NewbieGuideButton>())
            OnStart(button);
    }
}
