namespace Grimlet.Engine;

/// <summary>The game's random numbers, which follow from the world's seed.</summary>
public static class Rng
{
    private static readonly PerGame<Random> s_rules = new(() => new Random(World.Current.Options.Seed));
    private static readonly PerGame<Random> s_looks = new(() => new Random(~World.Current.Options.Seed));

    /// <summary>A second stream for particles and the like, so that what is drawn never changes what happens.</summary>
    public static Random Cosmetic => s_looks.Value;

    /// <summary>From 0 up to 1.</summary>
    public static float Value => s_rules.Value.NextSingle();

    /// <summary>Starts the stream again from the world's seed mixed with another number.</summary>
    public static void Reseed(int salt) => s_rules.Value = new Random(unchecked(World.Current.Options.Seed * 7919 + salt));

    /// <summary>
    /// From <paramref name="min"/> up to but excluding <paramref name="max"/>; an empty range gives <paramref name="min"/>.
    /// </summary>
    public static int Range(int min, int max) => max >= min ? s_rules.Value.Next(min, max) : s_rules.Value.Next(max, min) + 1;

    public static float Range(float min, float max) => s_rules.Value.Range(min, max);

    /// <inheritdoc cref="Range(float, float)"/>
    public static float Range(this Random stream, float min, float max) => min + (max - min) * stream.NextSingle();

    public static bool Chance(float probability) => Value < probability;

    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    /// <summary>A position drawn in proportion to its weight; -1 when the weights add up to nothing.</summary>
    public static int Weighted(IReadOnlyList<int> weights) => s_rules.Value.Weighted(weights);

    /// <summary>The same draw from a stream of the caller's own.</summary>
    public static int Weighted(this Random stream, IReadOnlyList<int> weights)
    {
        int rest = stream.Next(weights.Sum());
        for (int i = 0; i < weights.Count; i++)
        {
            rest -= weights[i];
            if (rest < 0)
                return i;
        }

        return -1;
    }

    public static void Shuffle<T>(IList<T> items)
    {
        for (int i = items.Count - 1; i > 0; i--)
        {
            int other = Range(0, i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}
