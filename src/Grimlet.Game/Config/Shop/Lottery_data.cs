namespace Grimlet.Game;

/// <summary>The draws of the new-gun lottery.</summary>
public sealed class Lottery_data : Table<int, Lottery_dataItem>;

/// <summary>One draw.</summary>
public sealed class Lottery_dataItem : TableRecord
{
    /// <summary>The draw's number, from 1.</summary>
    public int lotteryRounds { get; init; }

    /// <summary>0 for a free draw.</summary>
    public float lotteryPrice { get; init; }

    /// <summary>Product key of a paid draw.</summary>
    public string lotteryPurchase { get; init; } = "";

    /// <summary>Pairs of prize id and weight.</summary>
    public int[] lotteryProbability { get; init; } = [];
}
