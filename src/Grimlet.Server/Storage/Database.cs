using Microsoft.Data.Sqlite;

namespace Grimlet.Server;

/// <summary>The server's SQLite file. All work goes through <see cref="InTransaction"/>, one piece at a time.</summary>
internal sealed class Database : IDisposable
{
    private const string Schema = """
        PRAGMA journal_mode = WAL;
        CREATE TABLE IF NOT EXISTS accounts (id INTEGER PRIMARY KEY AUTOINCREMENT, device_hash BLOB NOT NULL UNIQUE);
        CREATE TABLE IF NOT EXISTS tokens (id INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL, hash BLOB NOT NULL UNIQUE);
        CREATE INDEX IF NOT EXISTS tokens_by_account ON tokens (account);
        CREATE TABLE IF NOT EXISTS saves (account INTEGER PRIMARY KEY, save_index INTEGER NOT NULL, json TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS mails (
            id INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL, title TEXT NOT NULL, content TEXT NOT NULL,
            send_time INTEGER NOT NULL, lose_time INTEGER NOT NULL, items TEXT NOT NULL, state INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS mails_by_account ON mails (account);
        CREATE TABLE IF NOT EXISTS scores (
            board INTEGER NOT NULL, account INTEGER NOT NULL, score INTEGER NOT NULL, name TEXT NOT NULL,
            weapon INTEGER NOT NULL, weapon_level INTEGER NOT NULL, robot INTEGER NOT NULL, PRIMARY KEY (board, account));
        CREATE INDEX IF NOT EXISTS scores_by_rank ON scores (board, score DESC, account);
        """;

    private readonly Lock _gate = new();
    private readonly SqliteConnection _connection;

    public Database(ServerOptions options)
    {
        var path = Path.GetFullPath(options.DatabasePath);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        _connection.Open();
        new Sql(_connection).Execute(Schema);
    }

    public T InTransaction<T>(Func<Sql, T> work)
    {
        lock (_gate)
        {
            using var transaction = _connection.BeginTransaction();
            var result = work(new Sql(_connection));
            transaction.Commit();
            return result;
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _connection.Dispose();
        }
    }
}
