/*
 * Enters the current pass, lets a bot play the opening seconds, and then tops up the live monsters
 * towards a set size while a caller advances the fight frame by frame. The constructor does the
 * entering, so Step can count on a fight to work with. Each Step renews the hero's protection,
 * spawns what is missing and only then advances the game.
 */
namespace Grimlet.Tools;

/// <summary>A real pass in which the hero cannot be hurt and each monster that dies is replaced.</summary>
internal sealed class Horde
{
    public const int Pass = 12;

    private const int MostSpawnsAFrame = 10;
    private const float OpeningSeconds = 10f;
    private const float Nearest = 6f;
    private const float Farthest = 13f;

    private static readonly int[] s_kinds = [1001, 1002, 1001, 1003, 1001, 1007, 1002, 1009];

    private readonly GameDriver _game;
    private readonly int _size;
    private int _spawned;

    public Horde(GameDriver game, int size)
    {
        (_game, _size) = (game, size);
        game.EnterFight(game.Data.GetPassMgr().GetCurPassId());
        new FightBot(game) { CannotDie = true, StandsStill = true }.Play(OpeningSeconds);
    }

    public int Killed => _game.Fight.GetWaveMgr().GetCurKillMonsterInfo().Values.Sum();

    public void Step()
    {
        _game.Hero.GetPlayerData().SetProtectTime(1f);
        int live = 0;
        foreach (var monster in _game.Fight.GetWaveMgr().Monsters)
            live += Aiming.IsLive(monster) ? 1 : 0;
        // With a size of 100 and 85 live, this frame spawns 10 and leaves the rest to later ones.
        // A surplus makes the number negative, so nothing is spawned.
        for (int due = Math.Min(_size - live, MostSpawnsAFrame); due > 0; due--)
        {
            var wanted = _game.Hero.Node.Position.XY() + Maths.Direction(Rng.Range(0f, 360f)) * Rng.Range(Nearest, Farthest);
            var spot = _game.World.Get<NavigationSystem>().NearestWalkable(wanted);
            _game.Spawn(s_kinds[_spawned++ % s_kinds.Length], spot.X, spot.Y);
        }

        _game.Step();
        // A stalled fight ends the run here, so that its idle frames are not timed as a fight's.
        if (_game.Fight.Ended || BaseScene.GetDtTime() == 0)
            throw _game.Failure("the fight has stopped");
    }
}
