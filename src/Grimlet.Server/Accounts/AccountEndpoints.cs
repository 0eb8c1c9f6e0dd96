namespace Grimlet.Server;

/// <summary>The login, and the check of its token on every other call.</summary>
internal static class AccountEndpoints
{
    private const string AccountItem = "account";

    public static IResult Login(HttpRequest request, AccountStore accounts)
    {
        string device = request.Headers["device"].ToString();
        if (device.Length is 0 or > Limits.DeviceIdLength)
            throw Wire.Malformed("The device id is missing or too long.");
        var (account, token) = accounts.LogIn(device);
        return Results.Json(new LoginReply("ok", account, token), Wire.Json);
    }

    public static ValueTask<object?> RequireLogin(EndpointFilterInvocationContext invocation, EndpointFilterDelegate next)
    {
        var context = invocation.HttpContext;
        var headers = context.Request.Headers;
        var accounts = context.RequestServices.GetRequiredService<AccountStore>();
        if (!long.TryParse(headers["userid"], out long account)
            || !accounts.IsLoggedIn(account, headers["token"].ToString(), headers["device"].ToString()))
        {
            return new(Wire.Answer(new Reply(ReplyCode.LoginNeeded, Msg: "Log in first.")));
        }

        context.Items[AccountItem] = account;
        return next(invocation);
    }

    /// <summary>The account whose token came with the request. An account named in a body is never trusted.</summary>
    public static long Account(this HttpRequest request) => (long)request.HttpContext.Items[AccountItem]!;
}
