namespace Grimlet.Engine.Tests;

/// <summary>A world with one screen on a canvas, and a player's hand. Disposing it fails the test if an error was logged.</summary>
internal sealed class UiScene : IDisposable
{
    /// <param name="screen">The body of a template.</param>
    public UiScene(string screen)
    {
        var content = ContentLibrary.Shipped.With(("templates/test.yaml", "Test:\n  " + screen.ReplaceLineEndings("\n  ")));
        World = new World(new WorldOptions { Content = content });
        Log.Written += OnLogged;
        Canvas = new Node("Canvas").Add<Canvas>();
        Root = content.Catalog<TemplateCatalog>().Find("Test")!.Instantiate(Canvas.Node);
    }

    public World World { get; }

    public Canvas Canvas { get; }

    public Node Root { get; }

    public UiSystem Ui => World.Get<UiSystem>();

    public List<string> Errors { get; } = [];

    public Node this[string name] => Root.Child(name);

    public T Get<T>(string name) where T : class => this[name].Require<T>();

    /// <summary>Left, bottom, width and height on the screen, in whole units.</summary>
    public (int, int, int, int) Box(string name)
    {
        var (min, max) = Ui.ScreenBounds(this[name])!.Value;
        return ((int)MathF.Round(min.X), (int)MathF.Round(min.Y), (int)MathF.Round(max.X - min.X), (int)MathF.Round(max.Y - min.Y));
    }

    public Vector2 Centre(string name) => Ui.ScreenBounds(this[name])!.Value.Center;

    public void Tap(string name) => Tap(Centre(name));

    public void Tap(Vector2 point)
    {
        Notice(point);
        Click(point);
    }

    /// <summary>Taps at once, whether or not that can be meant for what is there.</summary>
    public void Click(Vector2 point)
    {
        Input.Feed.Tap(point);
        Finish();
    }

    public void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Time.UnscaledDelta)
            World.Step();
    }

    public void Drag(Vector2 from, Vector2 by, bool release = true)
    {
        const int Steps = 10;
        Notice(from);
        Input.Feed.MovePointer(from);
        Input.Feed.PressPointer();
        Finish();
        for (int step = 1; step <= Steps; step++)
        {
            Input.Feed.MovePointer(from + (by * step / Steps));
            Finish();
        }

        if (release)
        {
            Input.Feed.ReleasePointer();
            Finish();
        }
    }

    private void Notice(Vector2 point)
    {
        while (!Ui.TakesPress(point))
            World.Step();
    }

    /// <summary>Runs frames until all that was fed to the input has happened.</summary>
    public void Finish()
    {
        do
        {
            World.Step();
        }
        while (!Input.Feed.IsEmpty);
    }

    public DrawList Draw(DrawList? list = null)
    {
        list ??= new DrawList();
        list.Clear();
        World.Get<RenderSystem>().Draw(list);
        return list;
    }

    public void Dispose()
    {
        World.Dispose();
        Log.Written -= OnLogged;
        Assert.Empty(Errors);
    }

    private void OnLogged(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            Errors.Add(message);
    }
}
