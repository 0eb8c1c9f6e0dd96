namespace Grimlet.Game;

/// <summary>How many more times each of some props has to be activated.</summary>
public sealed class PropTally
{
    private readonly Dictionary<int, int> m_Left = [];

    /// <param name="pairs">Pairs of prop id and count.</param>
    public PropTally(ReadOnlySpan<int> pairs)
    {
        for (int i = 0; i + 1 < pairs.Length; i += 2)
            m_Left[pairs[i]] = pairs[i + 1];
    }

    /// <summary>Counts one activation; true when it was the last one needed.</summary>
    public bool CountOff(int propId) => m_Left.ContainsKey(propId) && --m_Left[propId] == 0 && m_Left.Values.All(left => left < 1);
}
