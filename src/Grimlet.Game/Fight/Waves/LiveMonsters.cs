namespace Grimlet.Game;

/// <summary>
/// Walks the live monsters of all waves without allocating.
/// Killing one on the way is safe, but the next is then passed over.
/// </summary>
public struct LiveMonsters(OrderedDictionary<int, Wave> waves)
{
    private int m_WaveIndex;
    private int m_MonsterIndex;

    public Monster Current { get; private set; } = null!;

    public readonly LiveMonsters GetEnumerator() => this;

    public bool MoveNext()
    {
        for (; m_WaveIndex < waves.Count; m_WaveIndex++, m_MonsterIndex = 0)
        {
            var monsters = waves.GetAt(m_WaveIndex).Value.GetMonsters();
            if (m_MonsterIndex < monsters.Count)
            {
                Current = monsters[m_MonsterIndex++];
                return true;
            }
        }
        return false;
    }
}
