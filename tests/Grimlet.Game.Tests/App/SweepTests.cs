/*
 * Tries the sweep on short sequences of script steps that it interrupts in a given way. Faulty
 * sequences have to yield a fault whose script fails again in a new game, and a sound one has to
 * yield none.
 */
namespace Grimlet.Game.Tests;

public class SweepTests
{
    private const string Hub = "server Up\nskip logo\nskip tutorial\nreach 3\nown 7005 500\nhub\nhome";

    /// <summary>What is wrong with a sequence, and the words with which that has to be reported.</summary>
    public static TheoryData<string, Interruption, string> Faults => new()
    {
        { "own 7005 490\nrun 1\ngrant 7002 5", Interruption.Close, "neither what he had (item 7005 500) nor what was to come (item 7002 5)" },
        { "own 7005 490\nrun 1\ngrant 7002 5", Interruption.Kill, "but item 7005 490, item 7002 0" },
        { "fight 100002\nplay 2", Interruption.Focus, "expected the fight to be over" },
    };

    /// <summary>
    /// The first two cases bring item 7005 from 500 to 490 a second before the prize of 5 arrives,
    /// so an interruption in between finds the payment gone and no prize.
    /// </summary>
    [Theory]
    [MemberData(nameof(Faults))]
    public void A_lost_prize_and_a_blocked_pause_are_found_and_the_script_runs_into_them_again(string steps, Interruption by, string words)
    {
        var faulty = new Sequence("faulty", Hub, steps) { IsFight = steps.StartsWith("fight") };
        var fault = new Sweep(faulty, every: 20, BlockPauses).Run(by).First();
        Assert.Contains(words, fault.Reason);

        using var replay = new GameDriver();
        // The script holds steps but not this hook, so the replay needs it attached again to meet
        // the blocked pause.
        BlockPauses(replay);
        Assert.Throws<DriveException>(() => new DriveScript(replay).Play("replay", fault.Script));
    }

    [Fact]
    public void A_payment_that_brings_its_prize_at_once_passes()
    {
        var sweep = new Sweep(new Sequence("sound", Hub, "run 0.5\nown 7005 490\ngrant 7002 5\nrun 0.5"), every: 6);

        Assert.Empty(sweep.Run(Interruption.Close));
        // Shows that the empty result comes from ten tries and not from none.
        Assert.Equal(10, sweep.Tries);
    }

    /// <summary>Covers the pause panel with a mask that never goes.</summary>
    private static void BlockPauses(GameDriver game) => game.AfterFrame += () =>
    {
        // The hook runs after each frame; asking for an existing mask first keeps the masks from
        // piling up.
        if (game.IsOpen(Wndid.FightPausePanel) && !game.App.gGameCtrl.GetHasGlobalTouchMask())
            game.App.gGameCtrl.AddGlobalTouchMask();
    };
}
