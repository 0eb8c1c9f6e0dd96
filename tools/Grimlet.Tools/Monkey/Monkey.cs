using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>
/// Abuses the game at random. It acts, and judges, only through script lines, so the script of a failed run fails in the same way.
/// </summary>
public sealed partial class Monkey
{
    /// <summary>Seconds away from the hub, and seconds in front of the same popups, after which it proves that it can get home.</summary>
    private const float HomesickSeconds = 300f, StuckSeconds = 30f;

    private const int MostFramesAhead = 300;

    private readonly GameDriver _game;
    private readonly int _seed;
    private readonly Random _random;
    private readonly Poker _poker;
    private readonly List<string> _script = [];
    private readonly (int Weight, Action Act)[] _habits;
    private double _lastAtHub, _lastChange;
    private string? _topPanel;

    public Monkey(GameDriver game, int seed)
    {
        (_game, _seed, _random) = (game, seed, new Random(seed));
        _poker = new Poker(game, _random);
        _habits =
        [
            (800, () => Do($"tap {AWidget()}")),
            (80, () => Do($"click {AWidget()} {_random.Next(2, 5)} {Between(0.1f, 0.6f)}")),
            (80, () => Do($"tap {Anywhere()}")),
            (60, () => Do($"drag {OneOf(Anywhere, AWidget)()} {Anywhere()}")),
            (30, () => Do($"hold {AWidget()} {Between(0.3f, 1.5f)}")),
            (400, () => Do($"run {Between(0.1f, 1f)}")),
            (30, () => Do($"key {OneOf("W", "A", "S", "D", "Up", "Left")} {Between(0f, 1f)}")),
            (50, () => Do("back")),
            (8, () => Do($"type {OneOf("Ash", "<b>{0}", "名前", "a,b\"c", "\\u0041&=")}")),
            (6, () => Do($"leave {OneOf("2s", "2s", "5m", "5m", "3h", "1d")}")),
            (4, () => Do($"clock {OneOf("10m", "7h", "1d", "9d", "-20m", "-2d")}")),
            (8, () => Do($"video {Usually(VideoMode.Reward)}")),
            (6, () => Do($"store {Usually(StoreMode.Pay)}")),
            (3, () => Do($"network {OneOf("on", "on", "on", "off")}")),
            (12, () => Do($"server {Usually(ServerMode.Up)}")),
            (3, ChangeFortunes),
            (150, PlanSurprise),
            (2, () => Do(OneOf("relaunch", "relaunch", "relaunch", "relaunch", "server wipe", "reinstall"))),
        ];
    }

    /// <summary>Everything done so far, as a script for the same seed.</summary>
    public IReadOnlyList<string> Script => _script;

    private bool IsFighting => _game.App.IsRunning && _game.App.CurScene is FightScene { Ended: false } && BaseScene.TimeScale > 0;

    /// <exception cref="DriveException">It found a fault.</exception>
    public void Play(MonkeyStart start, double minutes)
    {
        Prepare(start);
        while (_game.Seconds < minutes * 60)
        {
            Act();
            if (IsLost())
                GoHome();
            if (_game.World.QuitRequested)
                Do("relaunch");
        }

        GoHome();
        Do("relaunch");
        GoHome();
    }

    private void Act()
    {
        // Left to chance it would pause and leave every fight within seconds.
        if (IsFighting && _random.Next(3) == 0)
        {
            PlanSurprise();
            Do($"{OneOf("play", "play", "play", "run")} {_random.Next(2, 25)}");
            return;
        }

        int roll = _random.Next(_habits.Sum(habit => habit.Weight));
        _habits.First(habit => (roll -= habit.Weight) < 0).Act();
    }

    /// <summary>Acts in the midst of the next lines, since a whole scene may lie inside one of them.</summary>
    private void PlanSurprise() => Do($"after {_random.Next(1, MostFramesAhead)} "
        + OneOf("back", "back", "leave 2s", "leave 2s", "leave 5m", "leave 3h", $"tap {Anywhere()}", $"tap {AWidget()}"));

    private bool IsLost()
    {
        string? top = _game.App.IsRunning ? _game.TopPanel : null;
        if (top != _topPanel || IsFighting)
            (_topPanel, _lastChange) = (top, _game.Seconds);
        if (WayHome.IsHome(_game))
            _lastAtHub = _lastChange = _game.Seconds;
        return _game.Seconds - _lastAtHub > HomesickSeconds || _game.Seconds - _lastChange > StuckSeconds;
    }

    /// <summary>A new player has to log in once, so the way home is sought with a network and a server.</summary>
    private void GoHome()
    {
        if (_isOnBareStage)
            Do("relaunch");
        _isOnBareStage = false;
        Do("network on");
        Do("server Up");
        Do("home");
        _lastAtHub = _lastChange = _game.Seconds;
    }

    private void Do(string line)
    {
        _script.Add(line);
        new DriveScript(_game).Play("monkey", [line], _script.Count);
    }

    /// <summary>Mistakes in paying show when there is nearly nothing to pay with.</summary>
    private void ChangeFortunes()
    {
        if (_game.IsOpen(Wndid.CommonPanel))
            Do($"own {OneOf(ENERGY, ENERGY, GOLD, VEX, DIAMOND, RED_HEART, GEM_CHIP)} {OneOf(0, 1, 30, 5000)}");
    }

    private static string Words(Vector2 point) => $"{(int)point.X} {(int)point.Y}";

    private string AWidget() => Words(_poker.AtAWidget());

    private string Anywhere() => Words(_poker.Anywhere());

    private string Between(float low, float high) => FormattableString.Invariant($"{float.Lerp(low, high, _random.NextSingle()):F1}");

    private T OneOf<T>(params T[] choices) => choices[_random.Next(choices.Length)];

    /// <summary>That mode half of the time, and otherwise any.</summary>
    private T Usually<T>(T mode) where T : struct, Enum => OneOf(mode, OneOf(Enum.GetValues<T>()));
}
