/*
 * Builds the whole web application on a builder that the caller has already prepared, and leaves
 * starting it to the caller. A request passes the refusal middleware, then routing under the
 * options' folder, then, for the player calls, the login filter, and ends in an endpoint that uses
 * the singleton stores. These stores share one database, which is opened here before any request
 * is served.
 */
namespace Grimlet.Server;

/// <summary>Puts the game server and the content server together.</summary>
public static class GameServer
{
    /// <exception cref="DatabaseException">The database cannot be used.</exception>
    public static WebApplication Build(WebApplicationBuilder builder, ServerOptions options)
    {
        // A larger body makes Kestrel throw a BadHttpRequestException while it is read, which
        // RefuseMalformed turns into a reply.
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Limits.MaxRequestBodySize = Limits.BodyBytes);
        builder.Services
            .AddRoutingCore()
            .AddSingleton(options)
            .AddSingleton(options.Time)
            .AddSingleton<Database>()
            .AddSingleton<AccountStore>()
            .AddSingleton<SaveStore>()
            .AddSingleton<MailStore>()
            .AddSingleton<LeaderboardStore>();

        var app = builder.Build();
        // Singletons are created on first use. Asking for this one now makes a bad database fail
        // the start instead of the first request.
        app.Services.GetRequiredService<Database>();
        app.Use(RefuseMalformed);
        var calls = app.MapGroup(options.Folder);
        calls.MapGet("/usercenter/login", AccountEndpoints.Login);
        calls.MapGet("/2005/config/{stage}/foreign/{name}", BundleEndpoints.Download);

        // The empty prefix adds nothing to the paths; the group exists to carry the filter. Login
        // and bundles stay outside it, so they work without a login.
        var players = calls.MapGroup("").AddEndpointFilter(AccountEndpoints.RequireLogin);
        players.MapPost("/vj/api", GameEndpoints.Handle);
        players.MapPost("/vj-leaderboard/api", LeaderboardEndpoints.Handle);
        players.MapPost("/mail/userMail/getAllUserMailDetail", MailEndpoints.List);
        players.MapPost("/mail/userMail/getMailReward", MailEndpoints.Collect);
        return app;
    }

    private static async Task RefuseMalformed(HttpContext context, RequestDelegate next)
    {
        try
        {
            await next(context);
        }
        catch (BadHttpRequestException refusal)
        {
            // The status comes from the exception, 400 for those made by Wire.Malformed.
            var reply = new Reply(ReplyCode.Malformed, Msg: refusal.Message);
            await Results.Json(reply, Wire.Json, statusCode: refusal.StatusCode).ExecuteAsync(context);
        }
    }
}
