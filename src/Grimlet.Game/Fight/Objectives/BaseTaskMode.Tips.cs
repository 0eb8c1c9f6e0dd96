namespace Grimlet.Game;

// What an objective tells the player. Each class says what the positions in its two lists of tips stand for.
public abstract partial class BaseTaskMode
{
    /// <summary>Tips for the line at the top of the HUD.</summary>
    [Tunable] protected int[] m_TargetTipsId = [];

    /// <summary>Tips for the lines spoken over the radio; 0 leaves one out.</summary>
    [Tunable] protected int[] m_PlotTipsId = [];

    private bool m_FirstUpTargetTip;
    private bool m_StopBroadTips;

    public void StopBroadTips() => m_StopBroadTips = true;

    /// <summary>Plays a dialogue and then goes on. The hard line has no story.</summary>
    protected static void ShowNewPlot(int id, Action callBack)
    {
        if (id < 1 || Scene.GetSceneType() == PassType.Hard)
            callBack();
        else
            DialogueUI.Play(id, callBack);
    }

    /// <summary>The text of the tip at a position of a list; empty if there is none.</summary>
    protected static string TextAt(int[] tips, int index) => tips.ElementAtOrDefault(index) is > 0 and var id ? Tip.Text(id) : "";

    protected void BroadTargetTips(string tips)
    {
        if (m_StopBroadTips)
            return;
        Events.Broadcast(MsgIds.FightUiTopTips, tips, m_FirstUpTargetTip);
        m_FirstUpTargetTip = true;
    }

    protected void BroadTargetTips(int index, object? first = null, object? second = null, object? third = null)
    {
        if (index < m_TargetTipsId.Length)
            BroadTargetTips(Tip.Text(m_TargetTipsId[index], first ?? "", second ?? "", third ?? ""));
    }

    protected void BroadPlotTips(int index)
    {
        if (!m_StopBroadTips && m_PlotTipsId.ElementAtOrDefault(index) is > 0 and var id)
            Events.Broadcast(MsgIds.ShowFightPlotByID, id);
    }

    protected void BroadPlotTips(int index, object value)
    {
        if (!m_StopBroadTips && m_PlotTipsId.ElementAtOrDefault(index) is > 0 and var id)
            Events.Broadcast(MsgIds.ShowFightPlotByStr, Tip.Text(id, value));
    }
}
