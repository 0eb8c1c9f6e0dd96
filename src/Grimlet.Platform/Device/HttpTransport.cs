/*
 * Turns each HttpCall into a request on a thread-pool task and hands back an HttpReply, with
 * failures while sending put in its Error instead of thrown. Send refuses at once when offline,
 * adds the device id where a token is present, and starts SendAsync on a shared client, made at
 * the first request. That client checks certificates through Trusts and lives until Dispose.
 */
using System.Net.Security;

namespace Grimlet.Platform;

/// <summary>Sends the game's requests with the standard HTTP client.</summary>
internal sealed class HttpTransport(LocalPlatform platform, IDeviceUtil device) : IHttpTransport, IDisposable
{
    private const int MaxReplyBytes = 64 << 20;
    private const int TipDistrusted = 125034;

    private HttpClient? _client;
    private bool _hasToldOfDistrust;

    /// <summary>
    /// Ends in exactly one slash, however many the option has; without a server URL it is just "/".
    /// </summary>
    public string GameServerUrl => (Options.ServerUrl ?? "").TrimEnd('/') + "/";

    public string ContentServerUrl => GameServerUrl;

    private PlatformOptions Options => platform.Options;

    public Task<HttpReply> Send(HttpCall call)
    {
        if (Options.Offline || Options.ServerUrl == null)
            return Task.FromResult(new HttpReply { Error = "No server can be reached." });

        // With a token it tells the server when an account has come to another device. Nobody else may learn it.
        if (call.Headers.Exists(header => header.Name == "token"))
            call.SetHeader("device", device.getAndroidId());
        _client ??= NewClient();
        return Task.Run(() => SendAsync(_client, call));
    }

    public void Dispose() => _client?.Dispose();

    private static HttpRequestMessage ToRequest(HttpCall call)
    {
        var request = new HttpRequestMessage(new HttpMethod(call.Method), call.Url);
        request.Content = call.Body == null ? null : new ByteArrayContent(call.Body);
        foreach (var (name, value) in call.Headers)
        {
            // The request's own header collection refuses content headers, so these go on the
            // content. A call without a body gets an empty one to carry them.
            if (name.StartsWith("Content-", StringComparison.OrdinalIgnoreCase))
                (request.Content ??= new ByteArrayContent([])).Headers.TryAddWithoutValidation(name, value);
            else
                request.Headers.Add(name, value);
        }
        return request;
    }

    private HttpClient NewClient()
    {
        // A redirect would carry the login token to another host.
        var handler = new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false };
        handler.SslOptions.RemoteCertificateValidationCallback = (_, _, _, faults) => Trusts(faults);
        // The client's own timeout is off because SendAsync sets one for each call. A reply above
        // 64 << 20 = 67,108,864 bytes fails and comes back as an Error.
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = MaxReplyBytes };
    }

    /// <summary>Says once why the game stays offline. It runs on a thread of the client's.</summary>
    private bool Trusts(SslPolicyErrors faults)
    {
        // Exchange returns the old value, so just the first fault finds false and queues the
        // notice.
        if (faults != SslPolicyErrors.None && !Interlocked.Exchange(ref _hasToldOfDistrust, true))
            platform.NextFrame(() => PlatformDialog.Tell(Tip.Text(TipDistrusted)));
        return faults == SslPolicyErrors.None;
    }

    private async Task<HttpReply> SendAsync(HttpClient client, HttpCall call)
    {
        try
        {
            // One limit covers the whole exchange, headers and body. Running out of time throws,
            // and the catch below turns that into a reply.
            using var timeout = new CancellationTokenSource(call.Timeout ?? Options.RequestTimeout);
            using var request = ToRequest(call);
            using var response = await client.SendAsync(request, timeout.Token);
            return new HttpReply
            {
                Status = (int)response.StatusCode,
                Error = response.IsSuccessStatusCode ? null : $"HTTP {(int)response.StatusCode} {response.ReasonPhrase}",
                ContentEncoding = string.Join(", ", response.Content.Headers.ContentEncoding),
                Body = await response.Content.ReadAsByteArrayAsync(timeout.Token),
            };
        }
        catch (Exception error)
        {
            return new HttpReply { Error = error.Message };
        }
    }
}
