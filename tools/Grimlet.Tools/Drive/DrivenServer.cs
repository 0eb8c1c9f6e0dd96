using System.Net;
using System.Net.Sockets;
using Grimlet.Platform;
using Grimlet.Server;
using Socket = System.Net.Sockets.Socket;

namespace Grimlet.Tools;

/// <summary>How the server, and the way to it, behave.</summary>
public enum ServerMode { Up, Slow, LosesRequests, LosesReplies, Down }

/// <summary>The real server of a driven game, to stop, start and wipe. The game reaches it by a <see cref="ServerLine"/>.</summary>
public sealed class DrivenServer : IDisposable
{
    private readonly ServerOptions _options;
    private readonly PlatformOptions _phone;

    /// <summary>A port on which nothing listens, and which no other program can take meanwhile.</summary>
    private readonly Socket _deadEnd = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);

    private EmbeddedServer? _server;

    public DrivenServer(string folder, TimeProvider clock, PlatformOptions phone)
    {
        _options = new ServerOptions(Path.Combine(folder, "grimlet.db")) { Time = clock };
        _phone = phone;
        _deadEnd.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        Stop();
    }

    public ServerLine Line { get; } = new();

    /// <summary>The mode also holds for what is already under way.</summary>
    public void Switch(ServerMode mode)
    {
        Line.Mode = mode;
        if (mode == ServerMode.Down)
            Stop();
        else if (_server is null)
            Start();
    }

    /// <summary>Restarts the server without its database, so that it knows no login and no save.</summary>
    public void Wipe()
    {
        Stop();
        if (File.Exists(_options.DatabasePath))
            File.Delete(_options.DatabasePath);
        Switch(Line.Mode);
    }

    public void Dispose()
    {
        _server?.Dispose();
        _deadEnd.Dispose();
    }

    private void Start()
    {
        Line.Cut();
        _server = EmbeddedServer.Start(_options);
        _server.Started.Wait();
        _phone.ServerUrl = _server.Url;
    }

    private void Stop()
    {
        Line.Cut();
        _server?.Dispose();
        _server = null;
        _phone.ServerUrl = $"http://{_deadEnd.LocalEndPoint}/";
    }
}
