/*
 * Listens on a loopback port, reads the request line of each connection and answers with whatever
 * raw text the given function returns for its path. Connections are served one after another on a
 * background task, which records the paths for the test to read. Clients stay open until Dispose,
 * so an unanswered request hangs.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Grimlet.Game.Tests;

/// <summary>A server on a loopback port that misbehaves as told.</summary>
internal sealed class FakeServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port; Url reads the real one from LocalEndpoint once the
    /// listener has started.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly ConcurrentBag<TcpClient> _clients = [];
    private readonly X509Certificate2? _certificate;

    /// <param name="answer">The raw reply to a path, after which the connection is cut; none leaves the request hanging.</param>
    /// <param name="isSecure">Speaks HTTPS, with a certificate that nobody trusts.</param>
    public FakeServer(Func<string, string?> answer, bool isSecure = false)
    {
        _certificate = isSecure ? MakeCertificate() : null;
        _listener.Start();
        Task.Run(async () =>
        {
            while (true)
                await Serve(await _listener.AcceptTcpClientAsync(), answer);
        });
    }

    public string Url => $"{(_certificate is null ? "http" : "https")}://{_listener.LocalEndpoint}/";

    public ConcurrentQueue<string> Paths { get; } = [];

    /// <summary>
    /// The character count serves as Content-Length because Serve encodes as ASCII, one byte per
    /// character.
    /// </summary>
    public static string Ok(string body, string headers = "") =>
        $"HTTP/1.1 200 OK\r\nConnection: close\r\n{headers}Content-Length: {body.Length}\r\n\r\n{body}";

    public void Dispose()
    {
        _listener.Dispose();
        _certificate?.Dispose();
        foreach (var client in _clients)
            client.Dispose();
    }

    private static X509Certificate2 MakeCertificate()
    {
        using var key = RSA.Create();
        return new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1)
            .CreateSelfSigned(new DateTime(2020, 1, 1), new DateTime(2120, 1, 1));
    }

    private async Task Serve(TcpClient client, Func<string, string?> answer)
    {
        _clients.Add(client);
        var stream = client.GetStream();
        if (_certificate is not null)
        {
            // A client that rejects the certificate makes the handshake fail. Suppressing the
            // exception keeps the accept loop running for the next attempt.
            await new SslStream(stream).AuthenticateAsServerAsync(_certificate).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            return;
        }

        // The path is the second word of a request line such as GET /a HTTP/1.1; a connection
        // closed without a line gives an empty path.
        string path = (await new StreamReader(stream).ReadLineAsync())?.Split(' ')[1] ?? "";
        Paths.Enqueue(path);
        if (answer(path) is { } reply)
        {
            await stream.WriteAsync(Encoding.ASCII.GetBytes(reply));
            // Ends only the sending side, so the client sees the reply stop, even short of its
            // announced length.
            client.Client.Shutdown(SocketShutdown.Send);
        }
    }
}
