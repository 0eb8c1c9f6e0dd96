namespace Grimlet.Game;

/// <summary>
/// The numbers of one slot-machine spin, which depend only on the second of the minute in which it starts. Sixty seeds of an ordinary
/// generator fall in clumps and leave some prizes out for good, so these are spread evenly: a minute of spins matches the tables.
/// </summary>
public sealed class SpinRandom(int second) : Random
{
    private const int SecondsPerMinute = 60;

    /// <summary>Shares no factor with 60, so it shuffles the seconds and keeps similar outcomes apart in time.</summary>
    private const int Shuffle = 37;

    /// <summary>Keeps the later numbers off the edges of the tables' ranges.</summary>
    private const double Offset = 0.08;

    /// <summary>Irrational steps, one for each later number of a spin; their multiples fill the range without clumps.</summary>
    private static readonly double[] s_steps = [(Math.Sqrt(5) - 1) / 2, Math.Sqrt(2), Math.Sqrt(3), Math.Sqrt(7)];

    private readonly int m_Place = second * Shuffle % SecondsPerMinute;
    private int m_Drawn;

    public override int Next(int maxValue) => (int)(Sample() * maxValue);

    protected override double Sample()
    {
        int later = m_Drawn++ - 1;
        if (later < 0)
            return (m_Place + 0.5) / SecondsPerMinute;

        int lap = later / s_steps.Length;
        return (Offset + (m_Place + lap) * s_steps[later % s_steps.Length]) % 1;
    }
}
