using System.Text.Json.Nodes;

namespace Grimlet.Server;

/// <summary>The save upload and the server time, which share one address.</summary>
internal static class GameEndpoints
{
    public static async Task<IResult> Handle(HttpRequest http, SaveStore saves, ServerOptions options)
    {
        var request = await Wire.ReadBody<Request>(http);
        return request.Key switch
        {
            MessageKey.RoleSave => Save(http, Wire.Parse<Role>(Wire.Unpack(request.Content)), saves),
            MessageKey.ServerTime => Time(Wire.Parse<Channel>(request.Content), options),
            _ => throw Wire.Malformed("The message type is unknown."),
        };
    }

    private static IResult Save(HttpRequest http, Role role, SaveStore saves)
    {
        long account = http.Account();
        if (role.AccountId != account)
            throw Wire.Malformed("The save belongs to another account.");
        if (role.Other?["index"] is not JsonValue value || !value.TryGetValue(out long index) || index is < 0 or > Limits.SaveIndex)
            throw Wire.Malformed("The save has no index.");

        // The game's record carries its login token, which must not be stored in the clear.
        role.Other.Remove("token");
        var kept = saves.Offer(account, index, role.Other);
        return Wire.AnswerPacked(http, new Reply(ReplyCode.Ok, MessageKey.RoleSave, new Role(account, kept)));
    }

    private static IResult Time(Channel asked, ServerOptions options)
    {
        long now = options.Time.GetUtcNow().ToUnixTimeMilliseconds();
        var channel = new Channel(now, options.AnnouncedVersion, asked.Name, options.UpdateUrl);
        return Wire.Answer(new Reply(ReplyCode.Ok, MessageKey.ServerTime, channel));
    }

    /// <summary>An account with its whole save, of which the server reads only the index.</summary>
    private sealed record Role(long AccountId, JsonObject? Other);
}
