namespace Grimlet.Game;

/// <summary>The rows of a list, made from a hidden sample row in the template and reused when the list is filled again.</summary>
public sealed class RowPool<TRow> where TRow : Component
{
    private readonly TRow m_Sample;
    private readonly List<TRow> m_Rows = [];
    private int m_Used;

    public RowPool(TRow sample)
    {
        m_Sample = sample;
        sample.Node.Active = false;
    }

    /// <summary>The rows in use, in the order in which they were added.</summary>
    public IEnumerable<TRow> Rows => m_Rows.Take(m_Used);

    /// <summary>Makes hidden rows until there are so many.</summary>
    public void Reserve(int count)
    {
        while (m_Rows.Count < count)
            m_Rows.Add(m_Sample.Node.Clone(m_Sample.Node.Parent).Require<TRow>());
    }

    /// <summary>Shows one more row, named like the sample with its number from 1: at the end, or right after the sample.</summary>
    public TRow Add(bool atFront = false)
    {
        Reserve(m_Used + 1);
        var row = m_Rows[m_Used++];
        row.Node.Name = m_Sample.Node.Name + m_Used;
        row.Node.SiblingIndex = atFront ? m_Sample.Node.SiblingIndex + 1 : int.MaxValue;
        row.Node.Active = true;
        return row;
    }

    /// <summary>Shows exactly one row for each item.</summary>
    public void Fill<TItem>(IEnumerable<TItem> items, Action<TRow, TItem> show)
    {
        m_Used = 0;
        foreach (var item in items)
            show(Add(), item);
        HideUnused();
    }

    public void Clear()
    {
        m_Used = 0;
        HideUnused();
    }

    private void HideUnused()
    {
        foreach (var row in m_Rows.Skip(m_Used))
            row.Node.Active = false;
    }
}
