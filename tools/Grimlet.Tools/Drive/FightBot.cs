/*
 * Steers the hero through a running fight by holding and releasing keys; without a fight,
 * game.Fight throws. Each turn of the loop in Play answers popups, picks a push, lets the stuck
 * check override it, and sets the keys before the next frame runs. A push is usually chosen by
 * scoring short steps around the hero, weighing the walking distance to a goal against the
 * nearness of monsters. The distance map and the stuck counter carry over from frame to frame.
 */
namespace Grimlet.Tools;

/// <summary>
/// Plays a fight with keys and taps: it backs away from monsters, walks to the objective and answers popups.
/// It dodges no shots.
/// </summary>
public sealed class FightBot(GameDriver game)
{
    private const float DangerRadius = 5f;
    private const float Stride = 1.2f;
    private const float CloseEnough = 0.6f;
    private const float ShootingDistance = 7f;
    private const int FramesUntilStuck = 150;
    private const int DetourFrames = 25;

    private static readonly (Key Key, Vector2 Way)[] s_keys =
        [(Key.W, Vector2.UnitY), (Key.S, -Vector2.UnitY), (Key.D, Vector2.UnitX), (Key.A, -Vector2.UnitX)];

    private static readonly Vector2[] s_pushes = [.. Enumerable.Range(0, 8).Select(i => Maths.Direction(i * 45f))];

    private static readonly string[] s_popupsToClose = [Wndid.FightBuffUI, Wndid.AdModeUi, Wndid.ChallengeStepFinishModeUI];

    /// <summary>
    /// The fixed seed makes the detours come in the same order for every new bot.
    /// </summary>
    private readonly Random _whims = new(1);
    private WalkingDistances? _distances;
    private Vector2 _lastSpot;
    private Vector2 _detour;
    private int _framesOnSpot;

    /// <summary>Keeps the hero from harm, for when the level is on trial and not the player.</summary>
    public bool CannotDie { get; init; }

    private Vector2 Here => game.Hero.Node.Position.XY();

    private NavigationSystem Ground => game.World.Get<NavigationSystem>();

    /// <summary>Plays until the fight is over or a condition holds; false if the time ran out first.</summary>
    public bool Play(float seconds, Func<bool>? until = null)
    {
        // Checked before each frame and once more on return, so until must bear repeated calls.
        bool IsOver() => game.Fight.Ended || game.Hero.GetPlayerData().GetHp() <= 0 || until?.Invoke() == true;

        for (double end = Time.ElapsedExact + seconds; !IsOver() && Time.ElapsedExact < end; game.Step())
        {
            if (CannotDie)
                game.Hero.GetPlayerData().SetProtectTime(1f);
            AnswerPopups();
            Press(Unstuck(ChoosePush()));
        }

        // Keys stay held between frames, so they must be let go here or the hero would walk on.
        Press(Vector2.Zero);
        return IsOver();
    }

    private static void Press(Vector2 push)
    {
        foreach (var (key, way) in s_keys)
        {
            // A diagonal push scores about 0.71 on two keys, so both go down; a straight one
            // scores 0 on its neighbours.
            bool wanted = Vector2.Dot(push, way) > 0.5f;
            if (wanted && !Input.IsHeld(key))
                Input.Feed.PressKey(key);
            else if (!wanted && Input.IsHeld(key))
                Input.Feed.ReleaseKey(key);
        }
    }

    /// <summary>Where the first such thing below a node is that the hero can still stand on.</summary>
    private static Vector2? Waiting<T>(Node root) where T : Component =>
        root.GetAllInChildren<T>().Find(thing => thing.Node.Get<Collider>() is { Enabled: true })?.Node.Position.XY();

    private void AnswerPopups()
    {
        // Tap runs frames of its own and throws if nothing can be reached, hence the checks before
        // it.
        if (game.IsOpen(Wndid.DialogueUI) && game.CanTap("BgBtn") && game.Widget("BgBtn").Require<Button>().Interactable)
            game.Tap("BgBtn");
        else if (s_popupsToClose.FirstOrDefault(game.IsOpen) is { } popup)
            game.App.gUiMgr.GetPanelCompent(popup)!.TouchClose();
    }

    /// <summary>After long on one spot it walks off some other way for a moment, in case it is caught on a corner.</summary>
    private Vector2 Unstuck(Vector2 push)
    {
        // Moving more than 1.2 from the last spot within 150 frames restarts the count and draws a
        // new detour. Otherwise frames 151 to 175 follow the detour, however far it leads, and
        // frame 176 starts afresh.
        if (++_framesOnSpot <= FramesUntilStuck && Vector2.Distance(Here, _lastSpot) > Stride
            || _framesOnSpot > FramesUntilStuck + DetourFrames)
            (_lastSpot, _framesOnSpot, _detour) = (Here, 0, s_pushes[_whims.Next(s_pushes.Length)]);
        return _framesOnSpot > FramesUntilStuck ? _detour : push;
    }

    private Vector2 ChoosePush()
    {
        var monsters = new List<Vector2>();
        foreach (var monster in game.Fight.GetWaveMgr().Monsters)
            monsters.Add(monster.Node.Position.XY());
        // Here only sideways movement counts: it lines up with the lowest monster above the hero,
        // and stays put if there is none.
        if (!game.Fight.IsNormalHandlePass())
            return new Vector2(monsters.Where(spot => spot.Y > Here.Y).DefaultIfEmpty(Here).MinBy(spot => spot.Y).X - Here.X, 0f);

        var goal = Goal(monsters);
        // The map is kept while the goal drifts by up to 2, so it is not rebuilt for each small
        // move of a monster.
        if (_distances is null || Vector2.Distance(_distances.Goal, goal) > 2f)
            _distances = new WalkingDistances(Ground, game.Fight, goal);

        // The keys are turned with the camera.
        float turn = Camera.Main?.Node.AxisX.XY().Angle() ?? 0f;
        var from = Ground.NearestWalkable(Here);
        var open = s_pushes.Where(push => Ground.IsClear(from, from + push.Rotated(turn) * Stride));
        // Standing still is always a candidate, so MinBy has something to choose even when every
        // way is blocked. Being last, it loses ties.
        return open.Append(Vector2.Zero).MinBy(push => Cost(Here + push.Rotated(turn) * Stride, goal, monsters));
    }

    private Vector2 Goal(List<Vector2> monsters)
    {
        var objective = game.Fight.GetTaskMgr().GetCurTaskMode();
        // A target that is a monster is left for the quarry below, which keeps shooting distance
        // instead of walking onto it.
        if (objective?.Target is { } target && target.Get<Monster>() is null)
            return target.Position.XY();

        if (objective is CollectNpcShadeMode && Waiting<NpcProp>(objective.Node) is { } survivor)
            return survivor;
        if (objective is not null && Waiting<ActivateTurret>(objective.Node.Parent!.Parent!) is { } asleep)
            return asleep;

        var home = game.Fight.GetCrytalCtrl()?.Node ?? objective?.Node.GetInChildren<TowerBorder>()?.Node;
        var centre = home?.Position.XY() ?? Here;
        // Without a carrier to hunt, this is the monster nearest the centre, or nearest the hero
        // if there is no home.
        var quarry = objective is KillForPropMode && objective.Target is { } carrier ? carrier.Position.XY()
            : monsters.DefaultIfEmpty(home is null ? Vector2.Zero : centre).MinBy(spot => Vector2.Distance(spot, centre));
        if (objective is TowerMode)
            return new Vector2(monsters.Count > 0 ? quarry.X : 0f, centre.Y + 2f);
        // With the quarry over 14 from home, the hero waits just above home rather than be lured
        // away.
        if (home is not null && Vector2.Distance(quarry, centre) > 2 * ShootingDistance)
            return centre + Vector2.UnitY * 2f;
        // Within 7 and in clear line the goal is the hero's own spot, so only danger moves him.
        return Vector2.Distance(quarry, Here) > ShootingDistance || !Ground.IsClear(Here, quarry) ? quarry : Here;
    }

    private float Cost(Vector2 spot, Vector2 goal, List<Vector2> monsters)
    {
        float straight = Vector2.Distance(spot, goal);
        // Close by, the straight distance is exact, while the map may still be centred on a
        // slightly older goal.
        float way = straight < 3f && Ground.IsClear(spot, goal) ? straight : _distances!.From(spot);
        // Squaring makes near monsters weigh far more: one at distance 3 adds 4, one at distance 1
        // adds 16.
        float danger = monsters.Sum(monster => MathF.Pow(Math.Max(0f, DangerRadius - Vector2.Distance(monster, spot)), 2));
        // Below 0.6 getting closer gains nothing, so danger alone decides there.
        return Math.Max(way, CloseEnough) + danger * (CannotDie ? 0.05f : 1f);
    }
}
