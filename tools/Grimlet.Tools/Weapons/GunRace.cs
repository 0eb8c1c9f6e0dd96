namespace Grimlet.Tools;

/// <summary>Times a main gun against one fixed wave or a lone boss, in the hands of the bot, at level 1 and without pickups.</summary>
public static class GunRace
{
    private const float LongestSeconds = 300f;
    private const float SpawnDistance = 13f;

    /// <summary>The wave comes this many at a time, so that a quick gun never waits for it.</summary>
    private const int Crowd = 40;

    private const int Rounds = 6;

    /// <summary>Stingtail, who is quick on his feet.</summary>
    private const int Boss = 3007;

    /// <summary>One round of a usual pass's mix: shamblers, runners, coneheads and a brute.</summary>
    private static readonly int[] s_round =
        [.. Enumerable.Repeat<int[]>([1001, 1002, 1001, 1003, 1001, 1002], 5).SelectMany(six => six), 2004];

    public static double Seconds(ItemItem gun, int step, int seed) => Time(gun, step, seed, game =>
    {
        var toCome = new Queue<int>(Enumerable.Repeat(s_round, Rounds).SelectMany(round => round));
        var alive = new List<Monster>();
        return () =>
        {
            alive.RemoveAll(monster => !Aiming.IsLive(monster));
            if (alive.Count < Crowd && toCome.TryDequeue(out int kind))
            {
                var spot = game.Hero.Node.Position.XY() + Maths.Direction(Rng.Range(0f, 360f)) * SpawnDistance;
                alive.Add(game.Spawn(kind, spot.X, spot.Y));
            }

            return alive.Count == 0;
        };
    });

    public static double BossSeconds(ItemItem gun, int step, int seed) => Time(gun, step, seed, game =>
    {
        var boss = game.Spawn(Boss, 0f, 6f);
        return () => !Aiming.IsLive(boss);
    });

    /// <summary>The monsters' health grows with the step as the gun's damage does, so times of different steps compare.</summary>
    private static double Time(ItemItem gun, int step, int seed, Func<GameDriver, Func<bool>> start)
    {
        using var game = new GameDriver(new DriveOptions { Seed = seed });
        game.SkipLogoAndTutorial();
        _ = new FiringRange(game, gun.name, step, health: 1.5 * Economy.Steps[step].Attack);

        var isCleared = start(game);
        var props = game.Fight.GetPropMgr();
        new FightBot(game).Play(LongestSeconds, () =>
        {
            while (props.GetLastProp() is { } prop)
                props.RemoveProp(prop);
            return isCleared();
        });
        return game.Fight.GetCurTime();
    }
}
