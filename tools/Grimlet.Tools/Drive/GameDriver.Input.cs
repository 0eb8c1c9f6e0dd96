namespace Grimlet.Tools;

// What a player can do and see. Everything goes through the real input, so a hidden or covered button cannot be tapped.
public partial class GameDriver
{
    /// <summary>How long a tap waits for its widget to appear or be uncovered.</summary>
    private const float Patience = 3f;

    private readonly List<string> _floatingTips = [];
    private readonly List<string> _tapped = [];
    private int _lastTipId;

    /// <summary>The widgets that <see cref="TryTap(Node)"/> has tapped so far.</summary>
    public IReadOnlyList<string> Tapped => _tapped;

    /// <summary>The name of the panel that was opened last.</summary>
    public string? TopPanel => App.gUiMgr.GetTopUi()?.GetName();

    /// <summary>The texts of all floating tips shown so far.</summary>
    public IReadOnlyList<string> FloatingTips
    {
        get
        {
            NoteFloatingTips();
            return _floatingTips;
        }
    }

    private UiSystem Ui => World.Get<UiSystem>();

    /// <summary>Where to look for a widget: the latest panel first, and anywhere last.</summary>
    private IEnumerable<Node> Scopes =>
        (App.IsRunning ? App.gUiMgr.OpenPanels.Reverse().Select(panel => panel.Node) : []).Concat(World.Roots);

    public bool IsOpen(string panel) => App.IsRunning && App.gUiMgr.CheckPanelExit(panel);

    public void WaitFor(string panel, float seconds = 20f) => RunUntil(() => IsOpen(panel), seconds, $"the panel {panel}");

    /// <summary>The open panel of a class.</summary>
    public T Panel<T>() where T : BaseUi =>
        App.gUiMgr.OpenPanels.OfType<T>().LastOrDefault() ?? throw Failure($"no {typeof(T).Name} is open");

    /// <summary>
    /// The shown widgets at a path such as "Btn" or "Row2/Btn", where each name may lie at any depth; the latest panel's first.
    /// </summary>
    public IEnumerable<Node> Widgets(string path) => Below(Scopes, path);

    public bool IsShown(string path) => Widgets(path).Any();

    public Node Widget(string path) => Widgets(path).FirstOrDefault() ?? throw Failure($"no widget '{path}' is shown");

    /// <summary>What the first text at or below a widget says.</summary>
    public string TextOf(string path) => Widget(path).GetInChildren<Text>()?.Value ?? throw Failure($"'{path}' has no text");

    public bool CanTap(string path) => Widgets(path).Any(widget => Ui.TapPoint(widget) is not null);

    /// <summary>Taps the first such widget that can be reached, scrolling to it and waiting a moment for it if need be.</summary>
    public void Tap(string path) => Tap(Reach(() => Widgets(path), path));

    public void Tap(Node widget) => Tap(Reach(() => [widget], widget.Path));

    /// <summary>Taps a point of the screen, which is 1080 by 1920 with y up.</summary>
    public void Tap(Vector2 point) => Hold(point, 0f);

    /// <summary>Presses a point at once and lets go, whether or not that can be meant for what is there now.</summary>
    public void Click(Vector2 point)
    {
        PressAtOnce(point);
        Release();
    }

    /// <summary>
    /// Clicks on and on at one point, as people do to hurry a show. Only the first click may cost something dear, unless the offer runs out.
    /// </summary>
    /// <param name="pace">Seconds from one press to the next.</param>
    public void Click(Vector2 point, int times, float pace)
    {
        const int FramesOfAClick = 2;
        int plans = _plans.Count;
        Click(point);
        for (int click = 1; click < times; click++)
        {
            Run(pace - ((float)FramesOfAClick / Time.TargetRate));
            bool isUrgent = Ui.TapTarget(point)?.GetAllInChildren<IPrice>().Exists(static price => price.IsUrgent) == true;
            bool pays = Pays(() => Click(point));

            // What was planned for a moment in between may have tapped elsewhere.
            if (pays && !isUrgent && _plans.Count == plans)
                throw Failure($"click {click + 1} at {point}, {pace} s after the last, was one too many, and paid");
        }
    }

    /// <summary>Whether an action spends premium currency, buys in the store or starts a video.</summary>
    public bool Pays(Action action)
    {
        var (vex, charges) = (Amount(SpecialItemIdConstVal.VEX), Platform.Charges);
        action();
        return Amount(SpecialItemIdConstVal.VEX) < vex || Platform.Charges > charges;
    }

    /// <summary>
    /// Taps the first such widget of the open panels that can be reached now, scrolling to it if need be; false if none can.
    /// </summary>
    public bool TryTap(string path) => Below(App.gUiMgr.OpenPanels.Reverse().Select(panel => panel.Node), path).ToList().Exists(TryTap);

    /// <inheritdoc cref="TryTap(string)"/>
    public bool TryTap(Node widget)
    {
        if (Ui.TapPoint(widget) is null && widget.GetInParents<ScrollView>() is { } list)
        {
            list.Reveal(widget);
            Step(2);
        }

        if (!widget.IsAlive() || Ui.TapPoint(widget) is not { } point)
            return false;
        _tapped.Add($"{widget.Parent?.Name}/{widget.Name}");
        Tap(point);
        return true;
    }

    /// <summary>Whether a page of the hub is shown. If not, its tab is tapped.</summary>
    public bool ShowPage(string page)
    {
        if (IsOpen(page))
            return true;

        TryTap(page switch
        {
            Wndid.ShopPanel => "TabShop",
            Wndid.WeaponPanel => "TabWeapon",
            Wndid.SkillUI => "TabSkill",
            Wndid.CampsiteUI => "TabCamp",
            _ => "TabCombat",
        });
        return false;
    }

    /// <summary>Taps one widget after another, with a moment before and after each for a popup to open.</summary>
    public void TapThrough(params string[] paths)
    {
        const float Moment = 0.4f;
        Run(Moment);
        foreach (string path in paths)
        {
            Tap(path);
            Run(Moment);
        }
    }

    public void Hold(string path, float seconds) => Hold(Reach(() => Widgets(path), path), seconds);

    public void Hold(Vector2 point, float seconds)
    {
        Press(point);
        Run(seconds);
        Release();
    }

    public void Drag(Node from, Node to) => Drag(Reach(() => [from], from.Path), Reach(() => [to], to.Path));

    public void Drag(Vector2 from, Vector2 to, int frames = 8)
    {
        Press(from);
        for (int frame = 1; frame <= frames; frame++)
        {
            Input.Feed.MovePointer(Vector2.Lerp(from, to, (float)frame / frames));
            Step();
        }
        Release();
    }

    public void Type(string text)
    {
        Input.Feed.Type(text);
        Step();
    }

    public void HoldKey(Key key, float seconds)
    {
        Input.Feed.PressKey(key);
        Step();
        Run(seconds);
        Input.Feed.ReleaseKey(key);
        Step();
    }

    public void PressBack() => HoldKey(Key.Escape, 0f);

    private static IEnumerable<Node> Below(IEnumerable<Node> roots, string path)
    {
        var found = roots;
        foreach (string name in path.Split('/'))
            found = found.SelectMany(scope => scope.SelfAndDescendants()).Where(node => node.ActiveInTree && node.Name == name);
        return found.Distinct();
    }

    /// <summary>Presses once that can be meant for what is there.</summary>
    private void Press(Vector2 point)
    {
        TryRunUntil(() => Ui.TakesPress(point), Patience);
        PressAtOnce(point);
    }

    private void PressAtOnce(Vector2 point)
    {
        Input.Feed.MovePointer(point);
        Input.Feed.PressPointer();
        Step();
    }

    private void Release()
    {
        Input.Feed.ReleasePointer();
        Step();
    }

    /// <summary>A point at which one of the widgets takes a tap, once it has stopped moving.</summary>
    private Vector2 Reach(Func<IEnumerable<Node>> widgets, string name)
    {
        Vector2? point = null;
        bool AtRest()
        {
            var before = point;
            point = widgets().Select(Ui.TapPoint).FirstOrDefault(found => found is not null);
            if (point is null && widgets().FirstOrDefault() is { } hidden)
                hidden.GetInParents<ScrollView>()?.Reveal(hidden);
            return point is { } now && before is { } then && Vector2.Distance(now, then) < 8f;
        }

        return TryRunUntil(AtRest, Patience) || point is not null
            ? point!.Value
            : throw Failure(widgets().Any() ? $"'{name}' is covered or off screen" : $"no widget '{name}' is shown");
    }

    private void NoteFloatingTips()
    {
        if (!App.IsRunning)
            return;

        foreach (var child in App.gUiMgr.GetTopCanvasTsf().Children)
        {
            if (child.InstanceId > _lastTipId && child.Get<GameTipsUi>() is { } tip)
            {
                _lastTipId = child.InstanceId;
                _floatingTips.Add(tip.Message);
            }
        }
    }
}
