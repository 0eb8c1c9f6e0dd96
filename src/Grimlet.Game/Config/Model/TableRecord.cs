namespace Grimlet.Game;

/// <summary>One row of a table. The properties that a record class declares are its columns, the first being the key.</summary>
public abstract class TableRecord
{
    /// <summary>Where the row was read from.</summary>
    public SourceLocation Source { get; internal set; }

    /// <summary>The columns that its file names, but for which its row has nothing.</summary>
    public IReadOnlyList<string> EmptyColumns { get; internal set; } = [];

    /// <summary>The value of the first column.</summary>
    public object Key => TableColumn.Of(GetType())[0].Read(this);

    /// <summary>Reads a column whose name is composed at run time; null or 0 when there is no such column.</summary>
    public T? Column<T>(string name) => TableColumn.Find(GetType(), name) is { } column ? (T)column.Read(this) : default;

    public override string ToString()
    {
        var cells = TableColumn.Of(GetType()).Select(column => $"{column.Name}:{column.Describe(this)}");
        return $"[{GetType().Name}]{{{string.Join(", ", cells)}}}";
    }
}
