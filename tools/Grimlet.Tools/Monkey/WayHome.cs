namespace Grimlet.Tools;

/// <summary>
/// Makes for the hub as a player would: it answers popups, plays fights or leaves them, and tries any button when that does not help.
/// It never restarts the game to get there.
/// </summary>
public sealed class WayHome
{
    private const float PatienceSeconds = 240f;
    private const float SecondsBetweenTries = 0.3f;
    private const float BoutSeconds = 3f;

    /// <summary>A tap at random can spend something, so it has to wait until nothing has changed for this long.</summary>
    private const float PuzzledSeconds = 6f;

    private readonly GameDriver _game;
    private readonly Random _random = new(1);
    private readonly Poker _poker;
    private readonly PopupAnswers _answers;
    private string? _topPanel;
    private double _lastChange;

    public WayHome(GameDriver game) =>
        (_game, _poker, _answers) = (game, new Poker(game, _random), new PopupAnswers(game) { Declines = true });

    public static bool IsHome(GameDriver game) => game.IsOpen(Wndid.CommonPanel) && game.CanTap("TabCombat");

    /// <summary>It stops early when an error is logged, or when the game quits.</summary>
    /// <exception cref="DriveException">The hub cannot be reached.</exception>
    public void Go()
    {
        for (double end = _game.Seconds + PatienceSeconds; _game.Seconds < end; _game.Run(SecondsBetweenTries))
        {
            if (IsHome(_game) || _game.Errors.Count > 0 || _game.World.QuitRequested)
                return;
            if (_game.App.IsRunning)
                TrySomething();
        }

        throw _game.Failure($"the hub could not be reached in {PatienceSeconds} s");
    }

    private void TrySomething()
    {
        if (_game.TopPanel != _topPanel)
            (_topPanel, _lastChange) = (_game.TopPanel, _game.Seconds);

        if (_game.Seconds - _lastChange > PuzzledSeconds && _random.Next(4) == 0)
            _game.Tap(_poker.AtAWidget());
        else if (_game.IsOpen(Wndid.FightPausePanel))
            _game.TryTap("FightPause/Btn1");
        else if (!_answers.Answer() && _game.App.CurScene is FightScene && !new FightBot(_game).Play(BoutSeconds))
            _game.PressBack();
    }
}
