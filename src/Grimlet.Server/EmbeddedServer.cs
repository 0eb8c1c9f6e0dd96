using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Grimlet.Server;

/// <summary>
/// A server inside the game's own process, on a free loopback port. The port listens at once and the server starts behind it
/// in the background, so the game neither waits for it nor loses an early request. A damaged database does not stop it: the game
/// uploads its save again. Other users of the computer reach the port too, but not the secret folder under which it answers.
/// </summary>
public sealed class EmbeddedServer : IDisposable
{
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(2);

    private readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly Task<WebApplication> _app;
    private bool _disposed;

    private EmbeddedServer(ServerOptions options)
    {
        _socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        _socket.Listen();
        var endPoint = (IPEndPoint)_socket.LocalEndPoint!;
        string folder = RandomNumberGenerator.GetHexString(32, lowercase: true);
        Url = $"http://{endPoint}/{folder}/";
        _app = Task.Run(() => StartAsync(options with { Folder = folder }, endPoint));
    }

    /// <summary>The base address, ending in "/".</summary>
    public string Url { get; }

    /// <summary>Completes when the server answers, and faults when it could not start.</summary>
    public Task Started => _app;

    /// <summary>Starts a server that keeps its database and its bundles in the player's data folder.</summary>
    public static EmbeddedServer Start(string dataFolder) =>
        Start(new ServerOptions(Path.Combine(dataFolder, "server", "grimlet.db"))
        {
            BundleFolder = Path.Combine(dataFolder, "server", "bundles"),
        });

    public static EmbeddedServer Start(ServerOptions options) => new(options);

    /// <summary>Stops soon, even while another program holds the database. What is then still under way ends with the process.</summary>
    public void Dispose()
    {
        if (_disposed)
            return;
        _disposed = true;
        Task.Run(StopAsync).Wait(s_patience);
        _socket.Dispose();
    }

    private async Task<WebApplication> StartAsync(ServerOptions options, IPEndPoint endPoint)
    {
        try
        {
            var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
            builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
            builder.WebHost
                .UseKestrelCore()
                .UseSockets(sockets => sockets.CreateBoundListenSocket = _ => _socket)
                .ConfigureKestrel(kestrel => kestrel.Listen(endPoint));
            var app = GameServer.Build(builder, options with { ReplacesDamagedDatabase = true });
            await app.StartAsync();
            return app;
        }
        catch
        {
            // Requests are now refused instead of waiting for a server that will never come.
            _socket.Dispose();
            throw;
        }
    }

    private async Task StopAsync()
    {
        await Started.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (!_app.IsCompletedSuccessfully)
            return;
        await using var app = _app.Result;
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1));
        await app.StopAsync(patience.Token);
    }

    /// <summary>Leaves the process's signals to the game.</summary>
    private sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
