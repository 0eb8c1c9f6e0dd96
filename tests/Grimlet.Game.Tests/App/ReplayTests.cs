/*
 * Plays the same walk through a fight with chosen seeds and compares the descriptions that come
 * out: equal for equal seeds, different for another seed.
 */
namespace Grimlet.Game.Tests;

public sealed class ReplayTests
{
    [Fact]
    public void The_same_seed_and_input_end_in_the_same_state_and_another_seed_does_not()
    {
        var first = Play(seed: 7);
        Assert.NotEqual(first, Play(seed: 8));
        Assert.Equal(first, Play(seed: 7));
    }

    /// <summary>Walks round a square in a crowded pass, and describes the hero, every monster, the damage dealt and the saves.</summary>
    private static List<string> Play(int seed)
    {
        using var game = TestGame.InFight(100004, new DriveOptions { Seed = seed });
        List<string> states = [];
        // Two rounds of four sides, two seconds each, give eight snapshots, so runs that drift
        // apart midway differ even if they end alike.
        foreach (var key in (Key[])[Key.W, Key.D, Key.S, Key.A, Key.W, Key.D, Key.S, Key.A])
        {
            game.HoldKey(key, 2f);
            states.Add($"hero at {game.Hero.Node.Position}");
            foreach (var monster in game.Fight.GetWaveMgr().Monsters)
                states.Add($"{monster.Node.Name} at {monster.Node.Position}");
        }

        var damage = game.Fight.GetWaveMgr().GetFightDamageDetails();
        // Without any damage the walk would have met no real fight, and the comparison would say
        // little.
        Assert.NotEmpty(damage);
        return [.. states, string.Join(' ', damage), .. game.Data.ProgressManagers.Select(manager => manager.GetDataStr())];
    }
}
