namespace Grimlet.Tools;

/// <summary>The evil-origin event, and what is bought before the player's progress has come back.</summary>
public sealed class EventSequences : ISequences
{
    private const string Event = "server Up\nstage EvilLevelUI-late\nhub\nhome\n";

    public IEnumerable<Sequence> Sequences() =>
    [
        new("grade-chest", Event + "open EvilLevelUI", "tap Rank1\ntap BtnTry\nrun 1\nhome"),
        // Nobody has claimed them yet when the stage ends, on the fifth day, or the round, on the seventh. The days pass beforehand, since a
        // game that is killed right then counts them as an absence, and pays for it.
        new("grade-chest-stage", Event + "open EvilLevelUI\nrun 0.5\nclock 5d", "run 1\nhome"),
        new("grade-chest-round", Event + "open EvilLevelUI\nrun 0.5\nclock 7d", "run 1\nhome"),
        // What an hour away has paid goes with the game that the old progress replaces, so it is earned again.
        new("reinstall", Players.Established + "relaunch\nhome\nserver Down\nreinstall\nskip logo\nskip tutorial\nreach 10\nhub\nhome\nopen ShopUI",
            "tap ShopVexItemUI1/BuyBtn\nrun 1\nserver Up\nrelaunch\nhome\nrun 2\nhome") { Collect = "server Up\nrelaunch\nhome\nrun 2\nleave 61m\nhome" },
    ];
}
