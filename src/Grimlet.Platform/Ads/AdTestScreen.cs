namespace Grimlet.Platform;

/// <summary>A tester's screen that asks for each kind of ad and lists what the ad layer says.</summary>
public sealed class AdTestScreen : PlatformScreen
{
    private const int LinesShown = 8;

    private readonly Queue<string> _lines = new();

    [Bind] private Button Close = null!;
    [Bind] private Node Operations = null!;
    [Bind] private Text Ids = null!;
    [Bind] private Text Events = null!;

    /// <param name="ask">Takes the name of the button that was tapped.</param>
    public static AdTestScreen Open(string ids, Action<string> ask)
    {
        var screen = Show<AdTestScreen>("Platform/AdTest", _ => { });
        screen.Ids.Value = ids;
        screen.Close.OnClick(screen.Back);
        foreach (var button in screen.Operations.GetAllInChildren<Button>())
            button.OnClick(() => ask(button.Node.Name));
        return screen;
    }

    public void List(string line)
    {
        _lines.Enqueue(line);
        if (_lines.Count > LinesShown)
            _lines.Dequeue();
        Events.Value = string.Join('\n', _lines);
    }
}
