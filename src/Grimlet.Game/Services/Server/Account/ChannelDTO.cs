namespace Grimlet.Game;

/// <summary>The server's time, and the app version that it announces for a distribution channel.</summary>
public sealed class ChannelDTO
{
    public long mills;
    public int engine;
    public string? channel;
    public string? url;
}
