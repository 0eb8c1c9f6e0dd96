namespace Grimlet.Game;

/// <summary>The grades of the evil-origin event.</summary>
public sealed class EvilOriginChallenge : Table<int, EvilOriginChallengeItem>;

/// <summary>One grade.</summary>
public sealed class EvilOriginChallengeItem : TableRecord
{
    public int id { get; init; }

    /// <summary>The grade, from 1.</summary>
    public int ranklevel { get; init; }

    /// <summary>Camera template; empty for the main one.</summary>
    public string bttleCamera { get; init; } = "";

    public int preChapter { get; init; }

    /// <summary>The passes of the challenge stage, in order.</summary>
    public int[] challengePass { get; init; } = [];

    /// <summary>The pass of the dominate stage; 0 for none.</summary>
    public int overlordPass { get; init; }

    /// <summary>Up to six pairs of sector id and weight.</summary>
    public int[] luckyTurntable { get; init; } = [];

    /// <summary>Up to six pairs of sector id and weight.</summary>
    public int[] superTurntable { get; init; } = [];

    /// <summary>Pairs of item id and count for clearing the grade.</summary>
    public int[] chapterReward { get; init; } = [];

    /// <summary>The package's discount as a fraction.</summary>
    public float chapterDiscountSale { get; init; }

    /// <summary>The package's product key.</summary>
    public string chapterDiscountReward { get; init; } = "";

    /// <summary>The package's pairs of item id and count.</summary>
    public int[] chapterDiscountShow { get; init; } = [];
}
