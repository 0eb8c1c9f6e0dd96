namespace Grimlet.Tools;

/// <summary>The story branches, and what every fight can come to.</summary>
public sealed class FightSequences : ISequences
{
    private const int FirstBranch = 400001;
    private const int Branches = 17;

    /// <summary>Strong enough to come through each of them without much luck.</summary>
    private const string Veteran = "carry 1014\ntrain 120\nown 7005 50\n";

    public IEnumerable<Sequence> Sequences() =>
    [
        new("tutorial", "server Up", "home") { IsFight = true },
        .. Enumerable.Range(FirstBranch, Branches).Select(pass =>
            new Sequence($"branch-{pass}", Players.New + $"branch {pass}\n{Veteran}", $"fight {pass}\nprotect 600\nplay 600\nexpect won\nhome") { IsFight = true }),
        Fight("boss", "play 300\nexpect won\nhome"),
        Fight("revive", "run 1\nfall\nwait FightRespawnUI\nrun 1\ntap Btn1\nrun 4"),
        Fight("loss", "run 1\nlose\nhome"),
        Fight("last-fall", "run 1\nfall\nwait FightRespawnUI\nrun 1\ntap Btn1\nrun 6\nfall\nrun 3\nhome"),
        // Monsters come only with this pass's second objective, so that none brings gold after the win, and no crate waits on the map for it.
        new("win", Players.Established + "reach 1\nfight 100001", "win\nhome"),
        // The wheel after it turns up another prize each time.
        new("evil-win", "server Up\nstage EvilLevelUI\nhub\nhome\nfight 700001", "win\nhome") { IsFight = true },
        new("win-video", Players.Established + "reach 15\nfight 100015\nplay 3\nwin\nwait FightWinUI\nrun 3\ntap 540 60\nrun 2",
            "tap Btn1\nrun 3\nhome"),
    ];

    private static Sequence Fight(string name, string steps) =>
        new(name, Players.Established + Veteran, "fight 100010\n" + steps) { IsFight = true };
}
