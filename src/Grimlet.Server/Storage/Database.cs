/*
 * Opens, checks and guards the one SQLite connection that the stores share. The constructor
 * restricts the file's rights, creates the tables and tests the file; on damage it either starts
 * afresh or throws, as the options say. Afterwards the stores pass their work to InTransaction,
 * which runs it under a lock and commits it as a whole.
 */
using System.Runtime.Versioning;
using Microsoft.Data.Sqlite;

namespace Grimlet.Server;

/// <summary>The server's SQLite file. All work goes through <see cref="InTransaction"/>, one piece at a time.</summary>
internal sealed class Database : IDisposable
{
    /// <summary>
    /// Runs at every open, so each statement must be harmless when repeated. IF NOT EXISTS leaves
    /// an existing table as it is: a new column added here would not reach old files. The index
    /// scores_by_rank follows the order in which the leaderboard ranks, by score downwards and then
    /// by account.
    /// </summary>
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

    private const int SqliteError = 1;
    private const int SqliteCorrupt = 11;
    private const int SqliteNotADatabase = 26;

    /// <summary>
    /// Guards the connection, which must not be used by several threads at once.
    /// </summary>
    private readonly Lock _gate = new();
    private readonly SqliteConnection _connection;

    /// <exception cref="DatabaseException">The file cannot be used.</exception>
    public Database(ServerOptions options, ILogger<Database> log)
    {
        // A bare name such as "grimlet.db" has no folder part to create; the full path does.
        string path = Path.GetFullPath(options.DatabasePath);
        // The filters are tried from top to bottom. Only damage can lead to a replacement; a
        // database that another program has locked falls through to the last one and keeps its
        // file.
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            _connection = Open(path, log);
        }
        catch (SqliteException error) when (options.ReplacesDamagedDatabase && IsDamage(error))
        {
            SetAside(path);
            _connection = Open(path, log);
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            throw new DatabaseException(
                $"The database {path} is damaged ({error.Message}). Bring back a backup, or move the file away to start with an empty one.");
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            throw new DatabaseException($"The database {path} cannot be opened: {error.Message}");
        }
    }

    /// <summary>
    /// The work runs synchronously and should use only the Sql it is given. A nested call would
    /// pass the lock on the same thread and then fail, as the connection takes one transaction at a
    /// time. Results must be read completely before returning, as Sql.Rows does, because a lazy
    /// query would run after the commit and outside the lock.
    /// </summary>
    public T InTransaction<T>(Func<Sql, T> work)
    {
        lock (_gate)
        {
            // When the work throws, Commit is skipped and disposal rolls back. A save refused by
            // Wire.Rewrite therefore leaves nothing behind.
            using var transaction = _connection.BeginTransaction();
            var result = work(new Sql(_connection));
            transaction.Commit();
            return result;
        }
    }

    public void Dispose()
    {
        // Waits for a running transaction to end before closing the connection.
        lock (_gate)
            _connection.Dispose();
    }

    private static SqliteConnection Open(string path, ILogger log)
    {
        // Comes before SQLite opens the file, so that a new one has the narrow rights before any
        // data is in it.
        if (!OperatingSystem.IsWindows())
            ShutOutOthers(path, log);
        // Without pooling, disposal really closes the file, which SetAside needs in order to move
        // it on Windows.
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            connection.Open();
            var sql = new Sql(connection);
            sql.Execute(Schema);
            // Yields a single row, "ok" or the first fault found. A fault is thrown with SQLite's
            // own code for corruption, so the constructor treats it like damage met while opening.
            string fault = sql.Rows("PRAGMA quick_check(1)", row => row.GetString(0)).Single();
            return fault == "ok" ? connection : throw new SqliteException(fault, SqliteCorrupt);
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Only its owner may read the players' saves. SQLite gives the files that it adds beside it the same rights.</summary>
    [UnsupportedOSPlatform("windows")]
    private static void ShutOutOthers(string path, ILogger log)
    {
        const UnixFileMode ownersRights = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        if (!File.Exists(path))
        {
            // SQLite takes an empty file for a new database.
            var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = ownersRights };
            new FileStream(path, options).Dispose();
        }

        try
        {
            // The mask only takes rights away: 0644 becomes 0600, while 0400 stays 0400. The two
            // side files may be left from an earlier run.
            foreach (string file in new[] { path, path + "-wal", path + "-shm" }.Where(File.Exists))
                File.SetUnixFileMode(file, File.GetUnixFileMode(file) & ownersRights);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.LogWarning("Other users of this computer may be able to read {Path}: {Reason}", path, error.Message);
        }
    }

    /// <summary>Also a healthy database of another program counts, whose tables differ.</summary>
    private static bool IsDamage(SqliteException error) => error.SqliteErrorCode is SqliteError or SqliteCorrupt or SqliteNotADatabase;

    private static void SetAside(string path)
    {
        // Only the latest damaged file is kept, since an older ".bad" is overwritten.
        File.Move(path, path + ".bad", overwrite: true);

        // The journal would be played into the new database.
        File.Delete(path + "-wal");
        // File.Delete does nothing when the file is missing, so neither side file has to exist.
        File.Delete(path + "-shm");
    }
}
