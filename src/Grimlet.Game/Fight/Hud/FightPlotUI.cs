namespace Grimlet.Game;

/// <summary>
/// Shows the short story lines that any part of a fight broadcasts, without stopping it. The newest stands out, on top. One that is still
/// there is not repeated.
/// </summary>
public sealed class FightPlotUI : BaseUi
{
    private const float LineSeconds = 2.85f;
    private const float OlderAlpha = 0.45f;

    /// <summary>The HUD's own order: over it, as this opens later, and under every popup.</summary>
    private const int OrderOverHud = 10;

    [Bind] private FightPlotUI_FightPlotUIItem m_FightPlotUIItem = null!;

    private readonly List<FightPlotUI_FightPlotUIItem> m_Lines = [];

    /// <summary>Time in which the player can read. The buff roll opens over a level's first lines, so it does not count.</summary>
    public static IEnumerable<Wait> ReadingTime(float seconds)
    {
        for (float read = 0f; read < seconds; read += Panels.CheckPanelExit(Wndid.FightBuffUI) ? 0f : Time.Delta)
            yield return Wait.NextFrame;
    }

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        SetCanvasOrder(OrderOverHud);
        Listeners.Add(MsgIds.ShowFightPlotByID, ShowFightPlotTips);
        Listeners.Add(MsgIds.ShowFightPlotByStr, ShowFightPlotTips);
    }

    public void ShowFightPlotTips(int id) => ShowFightPlotTips(Tables.GetTipsInCurLanguage(id));

    public void ShowFightPlotTips(string text)
    {
        if (m_Lines.Exists(shown => shown.Plottxt.Value == text))
            return;

        m_Lines.ForEach(static older => older.Group.Alpha = OlderAlpha);
        var line = HudSamples.Copy(m_FightPlotUIItem);
        line.Plottxt.Value = text;
        m_Lines.Add(line);
        StartRoutine(RemoveOnceRead(line));
    }

    private IEnumerable<Wait> RemoveOnceRead(FightPlotUI_FightPlotUIItem line)
    {
        foreach (var wait in ReadingTime(LineSeconds))
            yield return wait;
        m_Lines.Remove(line);
        line.Node.Destroy();
    }
}

/// <summary>One story line.</summary>
public sealed class FightPlotUI_FightPlotUIItem : Widget
{
    [Bind] public Text Plottxt { get; private set; } = null!;

    [Bind(".")] public UiGroup Group { get; private set; } = null!;
}
