namespace Grimlet.Game;

/// <summary>The body of a game-server request: the message type and the message's own record as text.</summary>
public sealed class RequestDTO
{
    public int key;
    public string? content;
}

/// <summary>The frame of a reply. A <c>key</c> other than 0 routes it to that type's handler.</summary>
public class ResponceDTO
{
    public int code;
    public int key;
}

/// <summary>A reply with its record.</summary>
public sealed class ResponceDTO<T> : ResponceDTO
{
    public T? data;
}

/// <summary>The reply to a login.</summary>
public sealed class PlatformResponceDTO
{
    public string? status;
    public long id;
    public string? token;
    public string? msg;
}

/// <summary>A reply of the mail service.</summary>
public sealed class PlatformResponceDTO<T>
{
    public int code;
    public T? data;
    public string? msg;
}
