namespace Grimlet.Platform;

/// <summary>Sends the game's requests with the standard HTTP client.</summary>
internal sealed class HttpTransport(PlatformOptions options) : IHttpTransport, IDisposable
{
    private const int MaxReplyBytes = 64 << 20;

    // A redirect would carry the login token to another host.
    private readonly Lazy<HttpClient> _client = new(() => new(new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false })
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = MaxReplyBytes,
    });

    public string GameServerUrl => (options.ServerUrl ?? "").TrimEnd('/') + "/";

    public string ContentServerUrl => GameServerUrl;

    public Task<HttpReply> Send(HttpCall call) => options.Offline || options.ServerUrl == null
        ? Task.FromResult(new HttpReply { Error = "No server can be reached." })
        : Task.Run(() => SendAsync(call));

    public void Dispose()
    {
        if (_client.IsValueCreated)
            _client.Value.Dispose();
    }

    private static HttpRequestMessage ToRequest(HttpCall call)
    {
        var request = new HttpRequestMessage(new HttpMethod(call.Method), call.Url);
        request.Content = call.Body == null ? null : new ByteArrayContent(call.Body);
        foreach (var (name, value) in call.Headers)
        {
            if (name.StartsWith("Content-", StringComparison.OrdinalIgnoreCase))
                (request.Content ??= new ByteArrayContent([])).Headers.TryAddWithoutValidation(name, value);
            else
                request.Headers.Add(name, value);
        }
        return request;
    }

    private async Task<HttpReply> SendAsync(HttpCall call)
    {
        try
        {
            using var timeout = new CancellationTokenSource(call.Timeout ?? options.RequestTimeout);
            using var request = ToRequest(call);
            using var response = await _client.Value.SendAsync(request, timeout.Token);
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
