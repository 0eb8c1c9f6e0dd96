namespace Grimlet.Game;

/// <summary>A configuration table: read-only rows, shared by every reader and every game of the process.</summary>
public abstract class Table
{
    public abstract Type RecordType { get; }

    public abstract IReadOnlyList<TableRecord> Records { get; }

    /// <summary>Takes the rows of all the table's files, in any order.</summary>
    internal abstract void Fill(IEnumerable<TableRecord> records);
}

/// <summary>A table whose rows are sorted by their first column; rows that tie keep the order of their files.</summary>
public abstract class Table<TRecord> : Table where TRecord : TableRecord, new()
{
    public TRecord[] items { get; private set; } = [];

    public override Type RecordType => typeof(TRecord);

    public override IReadOnlyList<TableRecord> Records => items;

    internal override void Fill(IEnumerable<TableRecord> records)
    {
        // Ordinal, so that the order never depends on the player's culture.
        items = TableColumn.Of(RecordType)[0].Type == typeof(string)
            ? [.. records.Cast<TRecord>().OrderBy(record => (string)record.Key, StringComparer.Ordinal)]
            : [.. records.Cast<TRecord>().OrderBy(record => (int)record.Key)];
    }
}

/// <summary>A table whose first column is a unique key.</summary>
public abstract class Table<TKey, TRecord> : Table<TRecord>, IKeyedTable
    where TKey : notnull
    where TRecord : TableRecord, new()
{
    private readonly Dictionary<TKey, TRecord> m_ByKey = [];

    /// <summary>The row of a key that the content must have.</summary>
    public TRecord this[TKey key] => Get(key) ?? throw new KeyNotFoundException($"The table {GetType().Name} has no row {key}.");

    /// <summary>The row of a key, or null.</summary>
    public TRecord? Get(TKey? key) => key is not null && m_ByKey.TryGetValue(key, out var record) ? record : null;

    internal override void Fill(IEnumerable<TableRecord> records)
    {
        base.Fill(records);
        foreach (var record in items)
            m_ByKey.TryAdd((TKey)record.Key, record);
    }
}

/// <summary>Marks the tables in which no two rows may share their first column.</summary>
public interface IKeyedTable;
