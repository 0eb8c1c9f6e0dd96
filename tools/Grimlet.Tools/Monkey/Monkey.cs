using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>How far the monkey's player has come before it takes over.</summary>
public enum MonkeyStart { Fresh, Mid, Late }

/// <summary>Abuses the game at random. It acts only through script lines, so that whatever it finds can be played again.</summary>
public sealed class Monkey
{
    /// <summary>Seconds away from the hub after which the monkey makes for it, and after which it counts as trapped.</summary>
    private const float HomesickSeconds = 150f, TrappedSeconds = 480f;

    private const float LongestInputBlock = 45f;

    private readonly GameDriver _game;
    private readonly Random _random;
    private readonly List<string> _script = [];
    private readonly (int Weight, Action Act)[] _habits, _homewardHabits;
    private double _seconds, _lastAtHub, _lastUnblocked;

    public Monkey(GameDriver game, int seed)
    {
        (_game, _random) = (game, new Random(seed));
        game.BeforeFrame += () => _seconds += 1.0 / Time.TargetRate;
        _homewardHabits =
            [(20, TapSomething), (6, () => Do($"run {Between(0.1f, 2f):F1}")), (3, Fight), (2, () => Do("back")), (1, () => Do("network on"))];
        _habits =
        [
            (400, TapSomething),
            (40, DoubleTap),
            (40, () => Do($"tap {Anywhere()}")),
            (30, () => Do($"drag {Anywhere()} {Anywhere()}")),
            (15, () => Do($"hold {PointOfAWidget()} {Between(0.3f, 1.5f):F1}")),
            (220, () => Do($"run {Between(0.1f, 1.2f):F1}")),
            (40, Fight),
            (20, () => Do($"key {OneOf("W", "A", "S", "D", "Up", "Left")} {Between(0f, 1.5f):F1}")),
            (30, () => Do("back")),
            (4, () => Do($"type {OneOf("Ash", "<b>{0}", "名前", "a,b\"c")}")),
            (5, () => Do($"leave {OneOf("2s", "5m", "3h", "1d")}")),
            (3, () => Do($"clock {OneOf("10m", "7h", "1d", "9d", "-20m", "-2d")}")),
            (5, () => Do($"video {OneOf(VideoMode.Reward, VideoMode.Reward, OneOf(Enum.GetValues<VideoMode>()))}")),
            (4, () => Do($"store {OneOf(Enum.GetValues<StoreMode>())}")),
            (3, () => Do($"network {OneOf("on", "on", "off")}")),
            (1, () => Do("relaunch")),
        ];
    }

    /// <summary>Everything done so far, as a script for the same seed.</summary>
    public IReadOnlyList<string> Script => _script;

    /// <summary>The panels that were open at some time.</summary>
    public HashSet<string> PanelsSeen { get; } = [];

    /// <exception cref="DriveException">It found a fault.</exception>
    public void Play(MonkeyStart start, double minutes)
    {
        Prepare(start);
        while (_seconds < minutes * 60)
        {
            var habits = _seconds - _lastAtHub > HomesickSeconds ? _homewardHabits : _habits;
            int roll = _random.Next(habits.Sum(habit => habit.Weight));
            habits.First(habit => (roll -= habit.Weight) < 0).Act();
            if (_game.World.QuitRequested)
                Do("relaunch");
            Inspect();
        }

        Do("relaunch");
        Do("run 8");
    }

    private void Prepare(MonkeyStart start)
    {
        if (start == MonkeyStart.Fresh)
            return;

        var (serial, gold, others) = start == MonkeyStart.Mid ? (_random.Next(12, 30), 2e5, 500) : (_random.Next(45, 61), 2e10, 20_000);
        Do("skip logo");
        Do("skip tutorial");
        Do($"reach {serial}");
        Do($"settle {serial}");
        Do($"grant {GOLD} {gold}");
        foreach (int item in (int[])[DIAMOND, VEX, RED_HEART, GEM_CHIP])
            Do($"grant {item} {others}");
        Do("relaunch");
    }

    private void Inspect()
    {
        if (!_game.App.IsRunning)
            return;

        PanelsSeen.UnionWith(_game.App.gUiMgr.OpenPanels.Select(panel => panel.GetName()));
        if (!_game.App.gGameCtrl.GetHasGlobalTouchMask())
            _lastUnblocked = _seconds;
        if (_game.IsOpen(Wndid.CommonPanel) && _game.CanTap("TabCombat"))
            _lastAtHub = _seconds;

        if (_seconds - _lastUnblocked > LongestInputBlock)
            throw Fault($"all input has been blocked for {LongestInputBlock} s");
        if (_seconds - _lastAtHub > TrappedSeconds)
            throw Fault($"the hub could not be reached for {TrappedSeconds} s");
        if (_random.Next(20) == 0 && _game.Tables.ItemData.items.FirstOrDefault(IsOverdrawn) is { } item)
            throw Fault($"the player holds {_game.Amount(item.id)} of the item {item.id}");
    }

    private bool IsOverdrawn(ItemItem item) => Shortcuts.Inventory.Serves(item.showtype) && !(_game.Amount(item.id) >= 0);

    private DriveException Fault(string what) =>
        new($"{what} (open panels: {string.Join(", ", _game.App.gUiMgr.OpenPanels.Select(panel => panel.GetName()))})");

    private void Do(string line)
    {
        _script.Add(line);
        new DriveScript(_game).Play("monkey", [line]);
    }

    private void TapSomething() => Do($"tap {PointOfAWidget()}");

    private void DoubleTap()
    {
        string point = PointOfAWidget();
        Do($"tap {point}");
        Do($"tap {point}");
    }

    private void Fight() => Do(_game.App.IsRunning && _game.App.CurScene is FightScene ? $"play {_random.Next(2, 25)}" : "step 2");

    private string PointOfAWidget()
    {
        var ui = _game.World.Get<UiSystem>();
        var widgets = _game.World.Roots.SelectMany(root => root.GetAllInChildren<Widget>())
            .Where(widget => widget is ITapHandler or IPressHandler).ToArray();
        _random.Shuffle(widgets);
        return widgets.Select(widget => ui.TapPoint(widget.Node)).FirstOrDefault(point => point is not null) is { } found
            ? $"{found.X:F0} {found.Y:F0}"
            : Anywhere();
    }

    private string Anywhere() => $"{_random.Next((int)Screen.Width)} {_random.Next((int)Screen.Height)}";

    private float Between(float low, float high) => float.Lerp(low, high, _random.NextSingle());

    private T OneOf<T>(params T[] choices) => choices[_random.Next(choices.Length)];
}
