namespace Grimlet.Game;

/// <summary>The phone's HTTP client, and the addresses of the servers that this build talks to.</summary>
public interface IHttpTransport
{
    /// <summary>The game server's base address, ending in "/".</summary>
    string GameServerUrl { get; }

    /// <summary>The content server's base address, ending in "/".</summary>
    string ContentServerUrl { get; }

    /// <summary>
    /// Sends in the background. The task always completes and never faults: a failure is a reply with an error.
    /// Poll it from a routine, so that the reply is handled on the game's thread.
    /// </summary>
    Task<HttpReply> Send(HttpCall call);
}
