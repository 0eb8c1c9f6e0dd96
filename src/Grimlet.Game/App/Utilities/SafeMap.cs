using System.Diagnostics.CodeAnalysis;

namespace Grimlet.Game;

/// <summary>
/// A map whose entries may add, remove and clear entries while it is being walked; such changes wait for the outermost walk to end.
/// </summary>
public sealed class SafeMap<Tkey, TVal> where Tkey : notnull
{
    private readonly Dictionary<Tkey, TVal> m_Datas = [];
    private readonly Dictionary<Tkey, TVal> m_AddCache = [];
    private readonly HashSet<Tkey> m_RemoveCache = [];
    private int m_TraversalCount;
    private bool m_IsClearData;

    /// <summary>The committed entries, to be read only.</summary>
    public Dictionary<Tkey, TVal> GetAll() => m_Datas;

    public bool TryGetValue(Tkey key, [MaybeNullWhen(false)] out TVal value) => m_Datas.TryGetValue(key, out value);

    public bool ContainsKey(Tkey key) => m_Datas.ContainsKey(key);

    public TVal? Get(Tkey key) => m_Datas.GetValueOrDefault(key);

    public int GetCount() => m_Datas.Count;

    /// <summary>Sets an entry. During a walk, a key that is already committed keeps its old value.</summary>
    public void Add(Tkey key, TVal value)
    {
        (m_TraversalCount == 0 ? m_Datas : m_AddCache)[key] = value;
        m_RemoveCache.Remove(key);
    }

    public void Remove(Tkey key)
    {
        if (m_TraversalCount == 0)
        {
            m_Datas.Remove(key);
            return;
        }
        m_RemoveCache.Add(key);
        m_AddCache.Remove(key);
    }

    /// <summary>The owner's step: calls the action for every entry.</summary>
    public void Update(float dt, Action<TVal, float> action)
    {
        if (m_IsClearData)
            Clear();

        Walk((action, dt), static (step, _, value) =>
        {
            step.action(value, step.dt);
            return false;
        });
    }

    /// <summary>Walks the entries until the function returns true.</summary>
    public void Foreach(Func<Tkey, TVal, bool> func) => Walk(func, static (visit, key, value) => visit(key, value));

    /// <summary>Empties the map; during a walk, at the start of the next <see cref="Update"/>.</summary>
    public void Clear()
    {
        m_IsClearData = m_TraversalCount > 0;
        if (!m_IsClearData)
            m_Datas.Clear();
    }

    public void OnDestroy() => Clear();

    private void Walk<TState>(TState state, Func<TState, Tkey, TVal, bool> visit)
    {
        m_TraversalCount++;
        try
        {
            foreach (var (key, value) in m_Datas)
            {
                if (!m_RemoveCache.Contains(key) && visit(state, key, value))
                    break;
            }
        }
        finally
        {
            if (--m_TraversalCount == 0)
                Commit();
        }
    }

    private void Commit()
    {
        foreach (var (key, value) in m_AddCache)
            m_Datas.TryAdd(key, value);
        foreach (var key in m_RemoveCache)
            m_Datas.Remove(key);
        m_AddCache.Clear();
        m_RemoveCache.Clear();
    }
}
