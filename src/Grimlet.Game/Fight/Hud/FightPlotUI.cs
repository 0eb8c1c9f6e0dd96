using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>Shows the short story lines that any part of a fight broadcasts, without stopping it.</summary>
public sealed class FightPlotUI : BaseUi
{
    private const float LineSeconds = 2.85f;

    /// <summary>The HUD's own order: over it, as this opens later, and under every popup.</summary>
    private const int OrderOverHud = 10;

    [Bind] private FightPlotUI_FightPlotUIItem m_FightPlotUIItem = null!;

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
        var line = HudSamples.Copy(m_FightPlotUIItem);
        line.Plottxt.Value = text;
        StartRoutine(RemoveOnceRead(line.Node));
    }

    /// <summary>The buff roll opens over a level's first lines, so their time waits for it.</summary>
    private static IEnumerable<Wait> RemoveOnceRead(Node line)
    {
        for (float shown = 0f; shown < LineSeconds; shown += Panels.CheckPanelExit(Wndid.FightBuffUI) ? 0f : Time.Delta)
            yield return Wait.NextFrame;
        line.Destroy();
    }
}

/// <summary>One story line.</summary>
public sealed class FightPlotUI_FightPlotUIItem : Widget
{
    [Bind] public Text Plottxt { get; private set; } = null!;
}
