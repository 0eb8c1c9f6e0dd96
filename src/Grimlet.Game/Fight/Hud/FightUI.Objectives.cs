/*
 * Shows what the fight asks of the player: objective texts, the countdown, two progress bars, the
 * edge arrow and the row of icons. InitObjectives subscribes the handlers, and CreateTaskIcon then
 * fills the row while the HUD is still hidden. FinishTaskIconRow closes the row when the HUD
 * appears, so icons should be there by then. TaskIconLight lights them during the fight.
 */
namespace Grimlet.Game;

public sealed partial class FightUI
{
    private const string TextChangeState = "changePlayTips";

    [Bind] private Text m_wavetxt = null!, m_zhibawavetxt = null!, m_countdownname = null!, m_countdowntime = null!;
    [Bind] private Node m_Countdown = null!, m_Headline = null!;
    [Bind] private ProgressBar m_progress_bg = null!, m_redprogress_bg = null!;
    [Bind] private FightUI_EdgeArrow m_ArrorNode = null!;
    [Bind] private Node m_monster1 = null!, m_capture1 = null!, m_battery1 = null!, m_property1 = null!, m_copter1 = null!;

    /// <summary>
    /// Kept apart from Listeners so that RemoveLightListener can end the lighting of icons while
    /// the other handlers go on.
    /// </summary>
    private readonly Subscriptions m_LightListener = new();
    /// <summary>
    /// FinishTaskIconRow hands this to Close as the number of steps: 8 scales the row to 6 / 8 =
    /// 0.75, and the initial -1 leaves its size alone.
    /// </summary>
    private int m_LastTaskIconIndex = -1;

    /// <summary>The row of objective icons.</summary>
    [Bind] public ObjectiveChain TaskIconNode { get; private set; } = null!;

    /// <summary>For a scene that shows its own row of steps in place of the objective icons.</summary>
    public void RemoveLightListener() => m_LightListener.Clear();

    private static void ShowObjective(Text label, string tips, bool ingnoreAnim)
    {
        // The comparison has to come before the assignment below, or no change would be seen. A
        // repeated text is set again without the animation.
        if (!ingnoreAnim && label.Value != tips)
            label.Node.Get<Animator>()?.Play(TextChangeState);
        label.Value = tips;
    }

    private static void ShowProgress(ProgressBar bar, float progress)
    {
        // A negative progress hides the bar and leaves its last value in place.
        bar.Node.Active = progress >= 0f;
        if (progress < 0f)
            return;

        bar.Value = progress;
        // The cast cuts and does not round: 0.999 reads 99%, and only 1 or more reads 100%. A bar
        // without a label just fills.
        bar.Label?.Value = $"{(int)(Maths.Clamp01(progress) * 100f)}%";
    }

    private void InitObjectives()
    {
        Listeners.Add(MsgIds.FightUiTopTips, FightTopTips);
        Listeners.Add(MsgIds.ZhiBaFightUiTopTips, ZhiBaFightTopTips);
        Listeners.Add(MsgIds.FightUiModeCountDownTips, FightModeTopTips);
        Listeners.Add(MsgIds.FightUiProgress, FightProgress);
        Listeners.Add(MsgIds.FightUiRedProgress, FightRedProgress);
        Listeners.Add(MsgIds.PointArrowAngle, m_ArrorNode.PointArrowAngleChange);
        Listeners.Add(MsgIds.CreateTaskIcon, CreateTaskIcon);
        m_LightListener.Add(MsgIds.TaskIconLight, TaskIconLight);
    }

    private void FightTopTips(string tips, bool ingnoreAnim) => ShowObjective(m_wavetxt, tips, ingnoreAnim);

    private void ZhiBaFightTopTips(string tips, bool ingnoreAnim) => ShowObjective(m_zhibawavetxt, tips, ingnoreAnim);

    private void FightModeTopTips(string tips1, string tips2)
    {
        m_countdownname.Value = tips1;
        m_countdowntime.Value = tips2;
        // One text is enough to show the countdown; two empty ones hide it.
        m_Countdown.Active = tips1.Length + tips2.Length > 0;
    }

    private void FightProgress(float progress) => ShowProgress(m_progress_bg, progress);

    private void FightRedProgress(float progress) => ShowProgress(m_redprogress_bg, progress);

    private void CreateTaskIcon(int index, FightTaskUiType taskIconType)
    {
        var sample = taskIconType switch
        {
            FightTaskUiType.KillApointMonster => m_monster1,
            FightTaskUiType.ArrivePoint => m_capture1,
            FightTaskUiType.ActiveTurret => m_battery1,
            FightTaskUiType.CollectProp => m_property1,
            FightTaskUiType.ArriveHelicopter => m_copter1,
            _ => null,
        };
        // A type without a medallion adds nothing and leaves the last index as it was.
        if (sample is null)
            return;

        TaskIconNode.Add(index, sample);
        m_LastTaskIconIndex = index;
    }

    private void TaskIconLight(int index, FightTaskUiType fightTaskIconType)
    {
        // The type only decides whether the row is shown: Empty hides it, and any other type shows
        // it and lights the icon of that index.
        TaskIconNode.Node.Active = fightTaskIconType != FightTaskUiType.Empty;
        if (TaskIconNode.Node.Active)
            TaskIconNode.Light(index);
    }

    private void FinishTaskIconRow()
    {
        // Closing comes before the count is checked, so that a single icon loses its arrow too.
        TaskIconNode.Close(m_LastTaskIconIndex);
        if (TaskIconNode.Count > 1)
            return;

        // One icon is no chain: it says more as the emblem of the objective's text.
        TaskIconNode.Node.SetParent(m_Headline);
        // The new parent comes first, as the place is counted among the headline's children.
        TaskIconNode.Node.MoveToFirst();
    }
}
