using System.Text;

namespace Grimlet.Game;

/// <summary>How an HTTP request ended. The body is as it came over the wire, still packed if the server packed it.</summary>
public sealed record HttpReply
{
    /// <summary>The HTTP status; 0 when no answer came.</summary>
    public int Status { get; init; }

    /// <summary>What went wrong: a network failure or a status of 400 and above. None on success.</summary>
    public string? Error { get; init; }

    public string? ContentEncoding { get; init; }

    public byte[] Body { get; init; } = [];

    public bool Failed => Error != null;

    public string Text => Encoding.UTF8.GetString(Body);
}
