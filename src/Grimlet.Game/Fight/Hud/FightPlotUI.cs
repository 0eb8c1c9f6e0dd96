namespace Grimlet.Game;

/// <summary>
/// Shows the short story lines that any part of a fight broadcasts, without stopping it; what does stop it hides them. The newest stands
/// out, on top. One that is still there is not repeated.
/// </summary>
public sealed class FightPlotUI : BaseUi
{
    /// <summary>How long a short line stands, and an older one at least.</summary>
    private const float LineSeconds = 2.85f;

    /// <summary>What can be read beside a fight; those of the east count double.</summary>
    private const float LettersPerSecond = 17f;

    private const char FirstEasternLetter = '\u1100';
    private const float OlderAlpha = 0.45f;

    /// <summary>The HUD's own order: over it, as this opens later, and under every popup.</summary>
    private const int OrderOverHud = 10;

    [Bind(".")] private UiGroup m_Look = null!;
    [Bind] private FightPlotUI_FightPlotUIItem m_FightPlotUIItem = null!;

    private readonly List<FightPlotUI_FightPlotUIItem> m_Lines = [];

    /// <summary>Whether the buff roll, a popup or a boss's entrance holds the fight and the player's eyes.</summary>
    private static bool IsHeld => BaseScene.TimeScale <= 0f && FightScene.Current is { Ended: false };

    private static float ReadingTime => IsHeld ? 0f : Time.Delta;

    /// <summary>Waits until the player has had time to read, and no line is left. Time in which the fight is held does not count.</summary>
    public static IEnumerable<Wait> UntilRead(float seconds)
    {
        for (float read = 0f; read < seconds; read += ReadingTime)
            yield return Wait.NextFrame;
        while (Panels.GetPanelCompent<FightPlotUI>(Wndid.FightPlotUI) is { m_Lines.Count: > 0 })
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

    protected override void OnUpdate() => m_Look.Alpha = IsHeld ? 0f : 1f;

    private IEnumerable<Wait> RemoveOnceRead(FightPlotUI_FightPlotUIItem line)
    {
        int letters = line.Plottxt.Value.Sum(static letter => letter < FirstEasternLetter ? 1 : 2);
        for (float read = 0f; read < LineSeconds || (line == m_Lines[^1] && read < letters / LettersPerSecond); read += ReadingTime)
            yield return Wait.NextFrame;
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
