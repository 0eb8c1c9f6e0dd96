/*
 * Displays a tutorial tip's text; GameGuideMgr.ShowTip removes any earlier bubble before creating
 * another.
 */
namespace Grimlet.Game;

/// <summary>The tutorial's speech bubble.</summary>
public sealed class NGPlotUI : TipView
{
    [Bind] private Text Plottxt = null!;

    public override void ShowText(string text) => Plottxt.Value = text;
}
