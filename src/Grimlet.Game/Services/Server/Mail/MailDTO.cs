namespace Grimlet.Game;

/// <summary>One mail; also the request body of both mail messages.</summary>
public sealed class MailDTO
{
    public string? title;
    public string? content;
    public string? titleProfile;
    public string? contentProfile;
    public double sendTime;
    public double loseTime;

    /// <summary>0, or the kind of a mail that comes once in a player's life. A server that has lost its database sends it again.</summary>
    public int type;

    /// <summary>The reward, as the JSON of a list of <see cref="ItemDTO"/>.</summary>
    public string? items;

    public int state;
    public int mailId;

    /// <summary>Written by the game itself and kept in its save; the server never sees it.</summary>
    public bool client;

    public string? userId;
    public string? mailIds;
}
