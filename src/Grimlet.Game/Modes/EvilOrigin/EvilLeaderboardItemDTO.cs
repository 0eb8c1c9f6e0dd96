namespace Grimlet.Game;

/// <summary>One row of an evil-origin leaderboard: a simulated rival, a stack of them, or the player.</summary>
public sealed class EvilLeaderboardItemDTO
{
    /// <summary>The value of <see cref="max"/> that marks the player's own row.</summary>
    public const int OwnRow = -1;

    public string name = "";
    public int weapon;
    public int wave;

    /// <summary>How many players the row stands for.</summary>
    public int num = 1;

    /// <summary>The wave reached at the end of the round.</summary>
    public int max = OwnRow;

    /// <summary>The wave at the start of the dominate stage.</summary>
    public int init = -1;
}

/// <summary>Sorts a leaderboard with the highest wave first.</summary>
public sealed class EvilLeaderboardItemComparer : IComparer<EvilLeaderboardItemDTO>
{
    public int Compare(EvilLeaderboardItemDTO? x, EvilLeaderboardItemDTO? y) => Nullable.Compare(y?.wave, x?.wave);
}
