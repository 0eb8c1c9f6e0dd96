namespace Grimlet.Platform;

/// <summary>Takes the game's report rows and analytics events, and keeps them on this machine.</summary>
public sealed class ReportLog(BoundedFile? file) : IReportUtils, IGameActivity, IDataReport, IDisposable
{
    private const string EventTable = "event";
    private const int RowsInMemory = 2000;

    private readonly Queue<(string Table, string Row)> _recent = new();

    /// <summary>The ids of the latest analytics events, oldest first.</summary>
    public IEnumerable<string> Events => Rows(EventTable).Select(row => row.Split(' ')[0]);

    /// <summary>The latest rows of a table, oldest first.</summary>
    public IEnumerable<string> Rows(string table) => _recent.Where(entry => entry.Table == table).Select(entry => entry.Row);

    /// <summary>Forgets the rows in memory.</summary>
    public void Clear() => _recent.Clear();

    public void reportData(string tableName, string data)
    {
        if (_recent.Count == RowsInMemory)
        {
            _recent.Dequeue();
        }
        _recent.Enqueue((tableName, data));
        file?.WriteLine($"{Clock.Now:s} {tableName} {data}");
    }

    public void repotMetricsEevent(string groupId, string eventInfoJson) => reportData(EventTable, $"{groupId} {eventInfoJson}");

    public void setExtralPublicValues(string values) => Call(nameof(setExtralPublicValues), [values]);

    public void Call(string eventName, object?[] args) => reportData("sdk", $"{eventName} {string.Join(' ', args)}");

    public void Dispose() => file?.Dispose();
}
