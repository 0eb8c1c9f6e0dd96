namespace Grimlet.Game;

/// <summary>
/// Draws from tables whose weights are shares of a fixed whole, so that a roll may hit nothing. Weights that are only relative to each
/// other take <see cref="Rng.Weighted(IReadOnlyList{int})"/>.
/// </summary>
public static class Odds
{
    private const int Whole = 10000;

    /// <summary>A roll from 0 to <paramref name="whole"/>, both included.</summary>
    public static int Roll(int whole) => Rng.Range(0, whole + 1);

    /// <summary>The first entry at which the weights so far, each times a factor, add up to more than the roll; -1 if none does.</summary>
    public static int FirstAbove(int roll, IReadOnlyList<int> weights, float factor = 1)
    {
        for (int i = 0; i < weights.Count; i++)
        {
            roll -= (int)(weights[i] * factor);
            if (roll < 0)
                return i;
        }

        return -1;
    }

    /// <summary>Like <see cref="FirstAbove"/>, but it is enough that they add up to the roll itself.</summary>
    public static int FirstReaching(int roll, IReadOnlyList<int> weights) => FirstAbove(roll - 1, weights);

    /// <summary>Rolls once on a list of id, weight, id, weight..., with weights in 10000; none if the roll hits nothing.</summary>
    public static int? DrawId(int[] pairs)
    {
        int[] weights = [.. pairs.Where((_, index) => index % 2 == 1)];
        return FirstAbove(Roll(Whole), weights) is >= 0 and var hit ? pairs[2 * hit] : null;
    }
}
