namespace Grimlet.Platform;

/// <summary>Takes the game's report rows and analytics events, and keeps them on this machine.</summary>
public sealed class ReportLog(BoundedFile? file) : IReportUtils, IGameActivity, IDataReport, IDisposable
{
    private const string EventTable = "event";
    private const int CharactersInMemory = 100_000;

    private readonly Queue<(string Table, string Row)> _recent = new();
    private int _characters;

    /// <summary>The ids of the latest analytics events, oldest first.</summary>
    public IEnumerable<string> Events => Rows(EventTable).Select(row => row.Split(' ')[0]);

    /// <summary>The latest rows of a table, oldest first.</summary>
    public IEnumerable<string> Rows(string table) => _recent.Where(entry => entry.Table == table).Select(entry => entry.Row);

    /// <summary>Forgets the rows in memory.</summary>
    public void Clear()
    {
        _recent.Clear();
        _characters = 0;
    }

    public void reportData(string tableName, string data)
    {
        while (_characters > CharactersInMemory)
            _characters -= _recent.Dequeue().Row.Length;
        _recent.Enqueue((tableName, data));
        _characters += data.Length;
        file?.WriteLine($"{Clock.Now:s} {tableName} {data}");
    }

    public void repotMetricsEevent(string groupId, string eventInfoJson) => reportData(EventTable, $"{groupId} {eventInfoJson}");

    public void setExtralPublicValues(string values) => Call(nameof(setExtralPublicValues), [values]);

    public void Call(string eventName, object?[] args) => reportData("sdk", $"{eventName} {string.Join(' ', args)}");

    public void Dispose() => file?.Dispose();
}
