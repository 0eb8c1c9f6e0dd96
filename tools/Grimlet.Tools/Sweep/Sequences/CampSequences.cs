/*
 * Supplies the sweep with drive scripts that are played in and around the camp. Sequence.All finds
 * the class by its interface and calls Sequences, which joins a player from Players, further setup
 * lines and the steps to interrupt. Only newlines part the lines of a script, so a piece that
 * another follows has to end in one.
 */
namespace Grimlet.Tools;

/// <summary>The camp's story and its defence.</summary>
public sealed class CampSequences : ISequences
{
    private const string Visit = "tap TabCombat\nhome\ntap TabCamp\nrun 2\nhome";

    /// <summary>All that the story asks for has been found before the camp is first seen.</summary>
    private const string Finder = Players.New + "branch 400017\ngrant 90031 1\ngrant 90007 1\ngrant 90018 3\nhub\nhome\n";

    /// <summary>
    /// The camp-goal sequences run from 108 to 114, and each setup first plays the visits that lead
    /// up to its goal: 108 comes after Visits(7), 114 after Visits(13).
    /// </summary>
    public IEnumerable<Sequence> Sequences() =>
    [
        new("camp-guide", Players.New + "reach 7\ngrant 90007 1\ngrant 90017 1\ngrant 90018 3\nhub\nhome", "tap TabCamp\nrun 2\nhome"),
        new("camp-defence", Players.Established + "settle 8\ntrain 120\ntap TabShop\nclock 61m",
            "tap TabCombat\nwait ConfirmCampFightUI\ntap ConfirmCampFightUI/Confirm\nplay 300\nexpect won\nhome") { IsFight = true },
        new("camp-win", Players.Established + "settle 8\nfight 300001", "win\nhome") { Collect = Visit },
        .. Enumerable.Range(108, 7).Select(goal => new Sequence($"camp-goal-{goal}", Finder + Visits(goal - 101), Visit) { Collect = Visit }),
        new("camp-rescue",
            Players.New + $"branch 400009\nreach 16\ngrant 90007 1\ngrant 90018 3\nhub\nhome\n{Visits(7)}branch 400010", Visit)
        { Collect = Visit },
        new("fireworks", Players.Established + "settle 8\nopen WeaponRaiseUI",
            "tap ExchangeMatItemUI1\ntap ConfirmBtn\nrun 0.5\ntap ExchangeSuccessUI/CloseBtn\nrun 1\nhome"),
    ];

    /// <summary>Each visit plays one step of the story.</summary>
    private static string Visits(int steps) => string.Concat(Enumerable.Repeat(Visit + "\n", steps));
}
