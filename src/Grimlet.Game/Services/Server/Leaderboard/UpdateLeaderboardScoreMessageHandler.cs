namespace Grimlet.Game;

/// <summary>Uploads the player's score, and announces the rank that it earned.</summary>
public class UpdateLeaderboardScoreMessageHandler : LeaderboardMessageHandler
{
    public override MessageTypeConstVal Type => MessageTypeConstVal.UpdateLeaderboardScore;

    public override void Response(string responseText, int nextKey)
    {
        Events.Broadcast(MsgIds.UpdateLeaderboardScore, DataOf<LeaderboardDownDTO>(responseText));
        base.Response(responseText, nextKey);
    }
}
