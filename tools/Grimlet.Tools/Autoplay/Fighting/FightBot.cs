namespace Grimlet.Tools;

/// <summary>
/// Plays a fight with the keys. A few times a second it looks around, imagines each of the nine ways to go for the next moments, and
/// takes the one that best trades danger against the objective. It pays for nothing, watches no video and is never revived.
/// </summary>
public sealed partial class FightBot(GameDriver game)
{
    /// <summary>A sixth of a second, which is about as quick as a person changes keys.</summary>
    private const int FramesPerDecision = 5;

    private const float StuckSeconds = 5f;
    private const float DetourSeconds = 0.8f;

    private static readonly (Key Key, Vector2 Way)[] s_keys =
        [(Key.W, Vector2.UnitY), (Key.S, -Vector2.UnitY), (Key.D, Vector2.UnitX), (Key.A, -Vector2.UnitX)];

    private static readonly Vector2[] s_pushes = [Vector2.Zero, .. Enumerable.Range(0, 8).Select(i => Maths.Direction(i * 45f))];

    private readonly Lookout _lookout = new(game);
    private readonly PopupAnswers _popups = new(game);
    private readonly Random _whims = new(1);
    private Vector2 _lastSpot;
    private Vector2 _detour;
    private double _arrivedAt;

    /// <summary>Keeps the hero from harm and what he guards from breaking, for when the level is on trial and not the player.</summary>
    public bool CannotDie { get; init; }

    /// <summary>Neither dodges nor hunts: it moves only where an objective sends it.</summary>
    public bool StandsStill { get; init; }

    /// <summary>Goes out of its way for survivors and camp materials that no objective asks for.</summary>
    public bool Rescues { get; init; }

    private Vector2 Here => game.Hero.Node.Position.XY();

    private NavigationSystem Ground => game.World.Get<NavigationSystem>();

    /// <summary>Plays until the fight is over or a condition holds; false if the time ran out first.</summary>
    public bool Play(float seconds, Func<bool>? until = null)
    {
        bool IsOver() =>
            game.App.CurScene is not FightScene { Ended: false } || game.Hero.GetPlayerData().GetHp() <= 0 || until?.Invoke() == true;

        int frame = 0;
        for (double end = Time.ElapsedExact + seconds; !IsOver() && Time.ElapsedExact < end; game.Step())
        {
            if (CannotDie)
                Protect();
            if (frame++ % FramesPerDecision == 0 && !_popups.Answer())
                Press(ChoosePush());
        }

        Press(Vector2.Zero);
        return IsOver();
    }

    private static void Press(Vector2 push)
    {
        foreach (var (key, way) in s_keys)
        {
            bool wanted = Vector2.Dot(push, way) > 0.5f;
            if (wanted && !Input.IsHeld(key))
                Input.Feed.PressKey(key);
            else if (!wanted && Input.IsHeld(key))
                Input.Feed.ReleaseKey(key);
        }
    }

    private void Protect()
    {
        game.Hero.GetPlayerData().SetProtectTime(1f);
        foreach (var crystal in game.Fight.GetCrytalCtrl()?.GetAllCrystal() ?? [])
        {
            if (crystal.GetCurHp() < crystal.MaxHp / 2)
                crystal.AddDamage(crystal.GetCurHp() - crystal.MaxHp / 2);
        }
    }

    private Vector2 ChoosePush()
    {
        _lookout.Look(Here);
        NoticeThreats();
        if (!game.Fight.IsNormalHandlePass())
            return Steer();

        var goal = StandsStill ? Errand(game.Fight.GetTaskMgr().GetCurTaskMode()) ?? Here : Goal();
        return Detour(goal) ?? Fumble(BestPush(goal));
    }

    /// <summary>On the road it lines the car up with the next runner.</summary>
    private Vector2 Steer()
    {
        var ahead = _lookout.Monsters.Select(Spot).Where(spot => spot.Y > Here.Y);
        return new Vector2(ahead.DefaultIfEmpty(Here).MinBy(spot => spot.Y).X - Here.X, 0f);
    }

    /// <summary>
    /// After long on one spot short of its goal it walks off some other way for a moment, in case it is caught on a corner.
    /// </summary>
    private Vector2? Detour(Vector2 goal)
    {
        double stayed = Time.ElapsedExact - _arrivedAt;
        bool isWell = Vector2.Distance(Here, _lastSpot) > 2f || Vector2.Distance(Here, goal) < 1f;
        if (stayed <= StuckSeconds ? isWell : stayed > StuckSeconds + DetourSeconds)
            (_lastSpot, _arrivedAt, _detour) = (Here, Time.ElapsedExact, s_pushes[_whims.Next(1, s_pushes.Length)]);
        return Time.ElapsedExact - _arrivedAt > StuckSeconds ? _detour : null;
    }
}
