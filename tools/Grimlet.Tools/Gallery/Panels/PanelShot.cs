namespace Grimlet.Tools;

/// <summary>How to bring one panel on screen in a state that fills it with real data.</summary>
/// <param name="Name">The panel's name, followed by "-something" for a further state of the same panel.</param>
/// <param name="Open">Starts from a mid-game save with no panel open.</param>
public sealed record PanelShot(string Name, Action<GameDriver> Open)
{
    private const int MidGamePass = 25;

    /// <summary>A sheet that is meant to cover the rest of its panel in this shot. It is then inspected in the panel's place.</summary>
    public string? Sheet { get; init; }

    public string Panel => Name.Split('-')[0];

    /// <summary>Every shot that is declared, and a plain one for each other panel that has a template.</summary>
    public static List<PanelShot> All(ContentLibrary content)
    {
        var declared = Plugins.All<IPanelShots>().SelectMany(shots => shots.Shots()).ToList();
        var templates = content.Catalog<TemplateCatalog>().Definitions;
        var plain = Wndid.gWndInfo.Where(panel => templates.Contains(panel.Value.ResPath)).Select(panel => panel.Key)
            .Except(declared.Select(shot => shot.Panel))
            .Select(panel => new PanelShot(panel, game => game.Open(panel)));
        return [.. declared.Concat(plain).OrderBy(shot => shot.Name, StringComparer.Ordinal)];
    }

    /// <summary>Sets the shot up in a freshly launched game and returns what is wrong with how the panel looks.</summary>
    public List<string> Stage(GameDriver game, string? language = null)
    {
        if (language is not null)
        {
            // The fonts and the decimal sign follow a change only while a panel is open, such as the logo.
            game.WaitFor(Wndid.LogoPanel);
            game.Data.GetMiscMgr().Language = language;
            game.App.gMsgDispatcher.Broadcast(MsgIds.Language);
        }

        game.SkipLogoAndTutorial();
        game.ReachPass(MidGamePass);
        game.Grant(SpecialItemIdConstVal.GOLD, 124_000);
        game.Grant(SpecialItemIdConstVal.VEX, 1_800);
        Open(game);
        game.Step();
        return Inspect(game);
    }

    /// <summary>What is wrong with how the staged panel looks now.</summary>
    public List<string> Inspect(GameDriver game) => game.IsOpen(Panel)
        ? UiAudit.Inspect(Sheet is null ? game.App.gUiMgr.GetPanelCompent(Panel)!.Node : game.Widget(Sheet))
        : ["the panel is not open"];
}

/// <summary>The shots of one feature's panels. A panel that needs no argument and no preparation needs no shot.</summary>
public interface IPanelShots
{
    IEnumerable<PanelShot> Shots();
}
