namespace Grimlet.Game;

/// <summary>One HTTP request, ready to be sent.</summary>
public sealed class HttpCall(string method, string url)
{
    public const string Get = "GET";
    public const string Post = "POST";

    public string Method { get; } = method;

    public string Url { get; } = url;

    public List<(string Name, string? Value)> Headers { get; } = [];

    public byte[]? Body { get; init; }

    /// <summary>None leaves the limit to the transport.</summary>
    public TimeSpan? Timeout { get; init; }

    public void SetHeader(string name, string? value) => Headers.Add((name, value));
}
