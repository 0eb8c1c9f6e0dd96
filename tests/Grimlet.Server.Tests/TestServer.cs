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
