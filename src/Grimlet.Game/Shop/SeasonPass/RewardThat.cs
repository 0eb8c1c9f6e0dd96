/*
 * InitOnceInfo wires the page, starts its timer and draws it once; after that UIFresh redraws the
 * badges, the hint and the milestone rows whenever the message of that name arrives. The timer
 * shows the time left and also begins the next season when this one is over, which leads back to
 * UIFresh through a broadcast. Scrolling goes by the states of the rows, so it has to follow a
 * fill of the list.
 */
namespace Grimlet.Game;

/// <summary>The season pass: its milestones with their free and paid rewards.</summary>
public sealed class RewardThat : BaseUi
{
    private const int TipBadges = 5470;
    private const int TipTimeLeft = 5471;
    private const int TipHowToEarn = 136101;
    private const int TipAllReached = 136112;
    private const string PaidEmblem = "UI/RewardThat/icon3";
    private const string FreeEmblem = "UI/RewardThat/icon2";

    [Bind] private Image m_SurvivalBadgeIcon = null!;
    [Bind] private Button m_UnlockBtn = null!, m_DescBtn = null!, m_Btn1 = null!, m_TipsMask = null!, m_Tips = null!;
    [Bind] private Text m_ItemNumTxt = null!, m_RemainTime = null!, m_Hint = null!;
    [Bind] private ScrollView m_ScrollView = null!;
    [Bind] private RewardThat_task m_task = null!;
    [Bind] private ItemDetailBubble m_Bubble = null!;

    private RowPool<RewardThat_task> list = null!;

    public override void TouchClose()
    {
        // Sent before the page closes, so that the other listeners redraw with what was claimed
        // here.
        Events.Broadcast(MsgIds.UIFresh);
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        // The pool has to exist before the listener and the timer below, since both can lead to
        // UIFresh, which fills it.
        list = new RowPool<RewardThat_task>(m_task);
        m_UnlockBtn.OnClick(() => Panels.OpenPanel(Wndid.RewardThat2));
        m_Btn1.OnClick(TouchClose);
        m_DescBtn.OnClick(OnDesc);
        m_TipsMask.OnClick(OnCloseDesc);
        m_Tips.OnClick(OnCloseDesc);
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        OnCloseDesc();
        EverySecond(ShowTimeLeft);
        UIFresh();
        ScrollToProgress();
    }

    private void OnDesc() => m_TipsMask.Node.Active = true;

    private void OnCloseDesc() => m_TipsMask.Node.Active = false;

    private void UIFresh()
    {
        m_SurvivalBadgeIcon.SetSprite(Misc.CanBuySurvivalBadge() ? FreeEmblem : PaidEmblem);
        // Has to be read before the next line overwrites the button's state. A button that is
        // still active while the badge can no longer be bought means that the paid track was
        // unlocked since the last drawing.
        bool justUnlocked = m_UnlockBtn.Node.Active && !Misc.CanBuySurvivalBadge();
        m_UnlockBtn.Node.Active = Misc.CanBuySurvivalBadge();
        m_ItemNumTxt.Value = Tip.Text(TipBadges, UiTools.FormateMoney(SeasonMilestone.Badges));
        // Every threshold has to be met: with 50 badges, steps at 20 and 50 give the final tip,
        // but a further step at 80 keeps the one on how to earn more.
        m_Hint.Tip = SeasonMilestone.OfThisSeason().All(step => SeasonMilestone.Badges >= step.Threshold) ? TipAllReached : TipHowToEarn;
        list.Fill(SeasonMilestone.OfThisSeason(), (row, step) => row.Show(step, m_Bubble));
        if (justUnlocked)
            ScrollToProgress();
    }

    private void ShowTimeLeft()
    {
        // The season changes before the label is written, so the label uses the end time that
        // holds after the change.
        if (Misc.IsSeasonOver)
            BeginNextSeason();
        // Kept at 0 or above, so that an end time in the past does not show as a negative time.
        m_RemainTime.Value = Tip.Text(TipTimeLeft, Tables.GetTimeInCurLanguage(Math.Max(0, Misc.SurvivalBadgeEndTime - NowMills)));
    }

    private static void BeginNextSeason()
    {
        // It sells the paid track with the badges of the season that is over.
        Panels.ClosePanel(Wndid.RewardThat2);
        Misc.FreshSeasonPass();
        // The new season is saved before the listeners redraw for it.
        Misc.SaveData();
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void ScrollToProgress()
    {
        var rows = list.Rows.ToList();
        // If even the first milestone is unreached there is no progress to show, and the list
        // stays where it is.
        if (rows.Count == 0 || rows[0].State == RewardThat_task.Standing.Unreached)
            return;

        // The first claimable row wins, then the last one waiting for the paid track, then the
        // last claimed one. For claimed, waiting, claimable, claimable it is the third row; for
        // claimed, claimed, unreached it is the second.
        var row = rows.Find(row => row.State == RewardThat_task.Standing.Claimable)
            ?? rows.FindLast(row => row.State == RewardThat_task.Standing.WaitsForPaidTrack)
            ?? rows.FindLast(row => row.State == RewardThat_task.Standing.Claimed)
            ?? rows[^1];
        m_ScrollView.ScrollTo(row.Node);
    }
}
