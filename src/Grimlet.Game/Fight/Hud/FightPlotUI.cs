using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>Shows the short story lines that any part of a fight broadcasts, without stopping it.</summary>
public sealed class FightPlotUI : BaseUi
{
    private const float LineSeconds = 2.85f;

    [Bind] private FightPlotUI_FightPlotUIItem m_FightPlotUIItem = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        Listeners.Add(MsgIds.ShowFightPlotByID, ShowFightPlotTips);
        Listeners.Add(MsgIds.ShowFightPlotByStr, ShowFightPlotTips);
    }

    public void ShowFightPlotTips(int id) => ShowFightPlotTips(Tables.GetTipsInCurLanguage(id));

    public void ShowFightPlotTips(string text)
    {
        var sample = m_FightPlotUIItem.Node;
        var line = sample.Clone(sample.Parent);
        line.SiblingIndex = sample.SiblingIndex + 1;
        line.Active = true;
        line.Require<FightPlotUI_FightPlotUIItem>().Plottxt.Value = text;
        After(LineSeconds, () => line.Destroy());
    }
}

/// <summary>One story line.</summary>
public sealed class FightPlotUI_FightPlotUIItem : Widget
{
    [Bind] public Text Plottxt { get; private set; } = null!;
}
