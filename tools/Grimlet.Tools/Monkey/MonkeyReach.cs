namespace Grimlet.Tools;

/// <summary>Where the monkey has been, over any number of runs.</summary>
public sealed class MonkeyReach
{
    public HashSet<string> Panels { get; } = [];

    /// <summary>The class names of the scenes.</summary>
    public SortedSet<string> Scenes { get; } = [];

    public SortedSet<int> Passes { get; } = [];

    /// <summary>Takes notes after each of a game's frames.</summary>
    public void Watch(GameDriver game) => game.AfterFrame += () =>
    {
        if (!game.App.IsRunning)
            return;

        foreach (var panel in game.App.gUiMgr.OpenPanels)
            Panels.Add(panel.GetName());
        if (game.App.CurScene is { } scene)
            Scenes.Add(scene.GetType().Name);
        if (game.App.CurScene is FightScene fight && fight.GetPassData() is { } pass)
            Passes.Add(pass.id);
    };

    public override string ToString() =>
        $"""
        Opened {Panels.Count} of {Wndid.gWndInfo.Count} panels and fought {Passes.Count} different passes.
        Scenes: {string.Join(", ", Scenes)}
        Never opened: {string.Join(", ", Wndid.gWndInfo.Keys.Except(Panels).Order())}
        """;
}
