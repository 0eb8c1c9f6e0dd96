/*
 * Answers the two mail calls for the account that is logged in; the account comes from the
 * request, not from the UserId in the body. Both read the body first and leave expiry and mail
 * states to the store.
 */
namespace Grimlet.Server;

/// <summary>The mail list and the collection of rewards.</summary>
internal static class MailEndpoints
{
    public static async Task<IResult> List(HttpRequest http, MailStore mails)
    {
        // The content is not used, but a body that cannot be parsed is still refused.
        await Wire.ReadBody<MailRequest>(http);
        return Wire.Answer(new Reply(ReplyCode.Ok, Data: mails.List(http.Account())));
    }

    public static async Task<IResult> Collect(HttpRequest http, MailStore mails)
    {
        var request = await Wire.ReadBody<MailRequest>(http);
        var rewards = mails.Collect(http.Account(), ParseIds(request.MailIds));
        return Wire.Answer(rewards.Count > 0
            ? new Reply(ReplyCode.Ok, Data: rewards)
            : new Reply(ReplyCode.NothingToCollect, Msg: "No such mail is waiting."));
    }

    /// <summary>
    /// Takes ids such as "3,7". Null or empty text splits into one empty id and is refused as no
    /// number. A repeated id passes; the store's second update then matches no row.
    /// </summary>
    private static int[] ParseIds(string? text)
    {
        string[] ids = (text ?? "").Split(',');
        if (ids.Length > Limits.MailsPerCollection)
            throw Wire.Malformed("Too many mails at once.");
        return Array.ConvertAll(ids, id => int.TryParse(id, out int value) ? value : throw Wire.Malformed("A mail id is no number."));
    }
}
