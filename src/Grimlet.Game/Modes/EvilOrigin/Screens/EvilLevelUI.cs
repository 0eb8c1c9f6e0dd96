/*
 * Switches between the challenge and dominate panes by the event's stage and keeps the countdowns
 * running. InitOnceInfo prepares both panes, picks the one to show and builds the package boxes.
 * After that OnFixedStep checks the stage and the timed rewards and refreshes each box. A pane is
 * redrawn only when the stage changes, while the two progress bars are updated on each step.
 */
namespace Grimlet.Game;

/// <summary>The evil-origin event's main screen. While it is open it keeps the event moving with the clock.</summary>
public sealed class EvilLevelUI : BaseUi
{
    private const int TipNotBegun = 10133;
    private const int TipOver = 10134;
    private const int TipTimeLeft = 10135;

    [Bind("ChallengeNode")] private ChallengeNode m_ChallengeNodeUi = null!;
    [Bind("DominateNode")] private DominateNode m_DominateNodeUi = null!;
    [Bind] private Node m_Progress1Bg = null!, m_Progress2Bg = null!, m_EvilDescUI = null!;
    [Bind] private Text m_Progress1Time = null!, m_Progress2Time = null!;
    [Bind] private Image m_Progress1Img = null!, m_Progress2Img = null!;
    [Bind] private Button m_Back = null!, m_RankBtn = null!, m_DescBtn = null!, m_EvilDescUIClose = null!;
    [Bind] private EvilEffectCard m_SkillDescUI = null!;
    [Bind] private Button m_SkillDescMask = null!, m_SkillDescTipsad = null!;
    [Bind] private EvilLevelUI_box m_box = null!;

    private RowPool<EvilLevelUI_box> m_AllBoxItemList = null!;
    /// <summary>
    /// Starts as None, which stands for neither stage, so the first update sees a change and shows
    /// a pane.
    /// </summary>
    private UiStateType m_CurUiState;

    public enum UiStateType { None, ChallengeUi, DominationUi }

    /// <summary>Explains the round's extra effect as it works at a grade.</summary>
    public void OnOpenSkillDes(int curRankLevel) => m_SkillDescUI.Node.Active = m_SkillDescUI.Show(curRankLevel);

    protected override void InitOnceInfo()
    {
        m_ChallengeNodeUi.InitOnceInfo(this);
        m_DominateNodeUi.InitOnceInfo(this);
        Listeners.Add(MsgIds.ChallengeChapterReward, m_ChallengeNodeUi.UpdateChapterRewardUi);
        // Has to follow both panes' InitOnceInfo, because it calls ShowNodeUi at once, and the
        // dominate pane then fills a pool made there.
        UpdateTagUiState(NowMills);

        // Creates the box list that OnFixedStep walks, so it must run before the first step.
        UpdatePassChapterRewardUi();

        m_Back.OnClick(TouchClose);
        m_RankBtn.OnClick(OnRankBtn);
        m_DescBtn.OnClick(OnOpenDescUi);
        m_EvilDescUIClose.OnClick(OnCloseDescUi);
        m_SkillDescMask.OnClick(OnCloseSkillDes);
        m_SkillDescTipsad.OnClick(OnCloseSkillDes);
    }

    protected override void OnFixedStep()
    {
        // One reading of the clock serves the stage, the reward check and the boxes.
        double now = NowMills;
        UpdateTagUiState(now);
        Evil.CheckChapterRewardTime(now);
        foreach (var box in m_AllBoxItemList.Rows)
            box.UpdateRemainTime(now);
    }

    private static void ShowRunning(Text time, Image fill, double start, double end)
    {
        double left = Math.Max(0, end - NowMills);
        time.Value = Tip.Text(TipTimeLeft, Tables.GetTimeLongInCurLanguageOut(left));
        // The bar fills as time passes: from 0 to 1000 with the clock at 250, 750 is left and the
        // fill is 0.25. Past the end, left is held at 0 and the fill stays 1. The end must differ
        // from the start, as their difference is the divisor.
        fill.Fill = (float)(1 - left / (end - start));
    }

    private void OnCloseSkillDes() => m_SkillDescUI.Node.Active = false;

    private void UpdateTagUiState(double curTime)
    {
        Evil.CheckPlayStage(curTime);
        bool dominating = Evil.GetActivityStage(curTime) == EvilOriginMgr.DominateStage;
        var state = dominating ? UiStateType.DominationUi : UiStateType.ChallengeUi;
        // Skipping an unchanged stage means the rank and standings are not read again while the
        // dominate stage lasts.
        if (state != m_CurUiState)
        {
            m_CurUiState = state;
            m_Progress1Bg.Active = m_ChallengeNodeUi.Node.Active = !dominating;
            m_Progress2Bg.Active = m_DominateNodeUi.Node.Active = dominating;
            if (dominating)
                m_DominateNodeUi.ShowNodeUi();
            else
                m_ChallengeNodeUi.ShowNodeUi();
        }

        UpdateTagUiStateStr(dominating);
    }

    private void UpdateTagUiStateStr(bool dominating)
    {
        if (dominating)
        {
            m_Progress1Time.Tip = TipOver;
            m_Progress1Img.Fill = 0f;
            ShowRunning(m_Progress2Time, m_Progress2Img, Evil.m_ActivitySwitchTime, Evil.m_ActivityEndTime);
        }
        else
        {
            ShowRunning(m_Progress1Time, m_Progress1Img, Evil.m_ActivityStartTime, Evil.m_ActivitySwitchTime);
            m_Progress2Time.Tip = TipNotBegun;
            m_Progress2Img.Fill = 0f;
        }
    }

    private void UpdatePassChapterRewardUi()
    {
        Evil.CheckChapterRewardTime(NowMills);
        m_AllBoxItemList = new RowPool<EvilLevelUI_box>(m_box);
        // The pool is filled only here; later steps just refresh the boxes' times and hide those
        // whose offer is gone.
        m_AllBoxItemList.Fill(Evil.GetData().m_PassRewards, (box, offer) => box.InitBoxData(offer, NowMills));
    }

    private static void OnRankBtn() => Panels.OpenPanel(Wndid.EvilRankUI);

    private void OnOpenDescUi() => m_EvilDescUI.Active = true;

    private void OnCloseDescUi() => m_EvilDescUI.Active = false;
}
