using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Grimlet.Game.Tests;

/// <summary>A server on a loopback port that misbehaves as told.</summary>
internal sealed class FakeServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly ConcurrentBag<TcpClient> _clients = [];

    /// <param name="answer">The raw reply to a path, after which the connection is cut; none leaves the request hanging.</param>
    public FakeServer(Func<string, string?> answer)
    {
        _listener.Start();
        Task.Run(async () =>
        {
            while (true)
                await Serve(await _listener.AcceptTcpClientAsync(), answer);
        });
    }

    public string Url => $"http://{_listener.LocalEndpoint}/";

    public ConcurrentQueue<string> Paths { get; } = [];

    public static string Ok(string body, string headers = "") =>
        $"HTTP/1.1 200 OK\r\nConnection: close\r\n{headers}Content-Length: {body.Length}\r\n\r\n{body}";

    public void Dispose()
    {
        _listener.Dispose();
        foreach (var client in _clients)
            client.Dispose();
    }

    private async Task Serve(TcpClient client, Func<string, string?> answer)
    {
        _clients.Add(client);
        var stream = client.GetStream();
        string path = (await new StreamReader(stream).ReadLineAsync())?.Split(' ')[1] ?? "";
        Paths.Enqueue(path);
        if (answer(path) is { } reply)
        {
            await stream.WriteAsync(Encoding.ASCII.GetBytes(reply));
            client.Client.Shutdown(SocketShutdown.Send);
        }
    }
}
