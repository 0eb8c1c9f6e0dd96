/*
 * Checks a player's entry, stores it, and answers with either the short result of an upload or the
 * whole board. Both message types go through the same checks and the same Submit, so asking for
 * the board also records the score sent with it.
 */
namespace Grimlet.Server;

/// <summary>The score upload and the leaderboard. Both carry the player's entry.</summary>
internal static class LeaderboardEndpoints
{
    public static async Task<IResult> Handle(HttpRequest http, LeaderboardStore boards)
    {
        var request = await Wire.ReadBody<Request>(http);
        if (request.Key is not (MessageKey.UploadScore or MessageKey.Leaderboard))
            throw Wire.Malformed("The message type is unknown.");
        // The content is JSON text inside the JSON body, so it is parsed in a second step.
        var entry = Wire.Parse<Submission>(request.Content);
        // The name pattern also refuses null, which the store relies on when it writes the name to
        // a NOT NULL column.
        if (!IsBoard(entry.LeaderboardId) || entry.Score is < 0 or > Limits.Score
            || entry.Name is not { Length: > 0 and <= Limits.NameLength })
        {
            throw Wire.Malformed("The entry's board, score or name is out of range.");
        }

        // The better score wins: with 40 stored and 30 sent, lastScore and score are both 40. A
        // first entry has a lastScore of 0.
        var (lastScore, score, myRank) = boards.Submit(http.Account(), entry);
        if (request.Key == MessageKey.UploadScore)
            return Wire.Answer(new Reply(ReplyCode.Ok, request.Key, new { lastScore, myRank, entry.LeaderboardId }));

        // Read after Submit, so the board already includes this entry if it ranks among the rows
        // shown. The rank in myRank can lie beyond them.
        var leaderboard = boards.Top(entry.LeaderboardId, entry.Name);
        return Wire.Answer(new Reply(ReplyCode.Ok, request.Key, new
        {
            uni = http.Account().ToString(),
            score,
            entry.Name,
            entry.Weapon,
            entry.WeaponLv,
            entry.Robot,
            entry.LeaderboardId,
            myRank,
            leaderboard,
            rankList = leaderboard.Select(row => row.Score),
        }));
    }

    /// <summary>The common board, the newcomers' boards by weekday, and the event's board.</summary>
    private static bool IsBoard(int id) => id is 11 or (>= 21 and <= 27) or 100;
}
