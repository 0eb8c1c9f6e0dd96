using System.Text.Json.Serialization;

namespace Grimlet.Server;

/// <summary>The message types that travel in a <see cref="Request"/>.</summary>
internal static class MessageKey
{
    public const int RoleSave = 2002;
    public const int ServerTime = 2006;
    public const int UploadScore = 3001;
    public const int Leaderboard = 3002;
}

/// <summary>The outcomes of a request.</summary>
internal enum ReplyCode { Ok = 0, Malformed = 1, NothingToCollect = 2, LoginNeeded = -999 }

/// <summary>A message type, and that message's own record as text.</summary>
internal sealed record Request(int Key, string? Content);

/// <summary>The frame of every reply but the login's.</summary>
internal sealed record Reply(ReplyCode Code, int Key = 0, object? Data = null, string? Msg = null);

/// <summary>The reply to a login.</summary>
internal sealed record LoginReply(string Status, long Id, string Token, string Msg = "");

/// <summary>The server's time, and the app version announced for a distribution channel.</summary>
internal sealed record Channel(long Mills, int Engine, [property: JsonPropertyName("channel")] string? Name, string? Url);

/// <summary>A player on a leaderboard.</summary>
internal sealed record Entry(string? Uni, long Score, string? Name, int Weapon, int WeaponLv, int Robot, int Rank = 0);

/// <summary>A player's own entry, sent for one board.</summary>
internal sealed record Submission(long Score, string? Name, int Weapon, int WeaponLv, int Robot, int LeaderboardId);

/// <summary>The body of both mail messages.</summary>
internal sealed record MailRequest(string? UserId, string? MailIds);

/// <summary>A mail as the game lists it; the items are JSON text. A player gets only one mail of each type above 0, from whatever server.</summary>
internal sealed record Mail(int MailId, string Title, string Content, long SendTime, long LoseTime, string Items, int State, int Type);
