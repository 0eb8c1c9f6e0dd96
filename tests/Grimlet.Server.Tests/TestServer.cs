using Microsoft.Data.Sqlite;

namespace Grimlet.Server.Tests;

/// <summary>A real server on a loopback port, with its files in a folder of its own.</summary>
public sealed class TestServer : IDisposable
{
    private readonly HttpClient _http = new();
    private EmbeddedServer _server;

    public TestServer() => _server = EmbeddedServer.Start(Folder);

    public string Folder { get; } = Directory.CreateTempSubdirectory("grimlet-server").FullName;

    public Uri Address(string path) =>
        new(_server.Url + path, new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true });

    public Task<HttpResponseMessage> Send(HttpRequestMessage request) => _http.SendAsync(request);

    public Task<HttpResponseMessage> Get(string path) => Send(new HttpRequestMessage(HttpMethod.Get, Address(path)));

    /// <summary>Runs one statement on the database, as another program could, and returns its number, if any.</summary>
    public long Sql(string statement)
    {
        using var connection = new SqliteConnection($"Data Source={Path.Combine(Folder, "server", "grimlet.db")};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = statement;
        return command.ExecuteScalar() as long? ?? 0;
    }

    /// <summary>Keeps everybody else out of the database, as a backup or a browser for such files does.</summary>
    public IDisposable HoldDatabase()
    {
        var connection = new SqliteConnection($"Data Source={Path.Combine(Folder, "server", "grimlet.db")};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE;";
        command.ExecuteNonQuery();
        return connection;
    }

    public void Stop() => _server.Dispose();

    public void Restart()
    {
        _server.Dispose();
        _server = EmbeddedServer.Start(Folder);
    }

    public void Dispose()
    {
        _http.Dispose();
        _server.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
