namespace Grimlet.Game;

// The evil-origin event ranks the player among simulated rivals, so these three are not registered.

/// <summary>Uploads the best dominate wave.</summary>
public sealed class UpdateEvilOriginLeaderboardScoreMessageHandler : UpdateLeaderboardScoreMessageHandler
{
    protected override void SetScore(LeaderboardDTO entry) => SetEvilOriginScore(entry);
}

/// <summary>Fetches the event's leaderboard.</summary>
public sealed class GetEvilOriginLeaderboardMessageHandler : GetLeaderboardMessageHandler
{
    protected override void SetScore(LeaderboardDTO entry) => SetEvilOriginScore(entry);
}

/// <summary>Fetches the event's first ten ranks.</summary>
public sealed class EvilOriginRankListMessageHandler : LeaderboardMessageHandler
{
    public override MessageTypeConstVal Type => MessageTypeConstVal.RankList;

    protected override void SetScore(LeaderboardDTO entry)
    {
        SetEvilOriginScore(entry);
        entry.rankList = [0, 10];
    }
}
