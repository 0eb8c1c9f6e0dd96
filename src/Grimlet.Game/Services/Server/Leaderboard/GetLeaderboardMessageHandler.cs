/*
 * Inherits the request, board choice and address from its base; the parsed reply is broadcast
 * before the base logs the raw text.
 */
namespace Grimlet.Game;

/// <summary>Fetches the player's leaderboard and announces it.</summary>
public class GetLeaderboardMessageHandler : LeaderboardMessageHandler
{
    public override MessageTypeConstVal Type => MessageTypeConstVal.GetLeaderboard;

    public override void Response(string responseText, int nextKey)
    {
        Events.Broadcast(MsgIds.GetLeaderboard, DataOf<LeaderboardDTO>(responseText));
        base.Response(responseText, nextKey);
    }
}
