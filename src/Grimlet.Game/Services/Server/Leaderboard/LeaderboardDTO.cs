namespace Grimlet.Game;

/// <summary>The player's entry as it is sent, and the board as it comes back.</summary>
public sealed class LeaderboardDTO
{
    public string? uni;
    public long score;
    public string? name;
    public int weapon;
    public int weaponLv;
    public int robot;
    public int leaderboardId;
    public int myRank;
    public List<LeaderboardItemDTO>? leaderboard;
    public List<long>? rankList;
}

/// <summary>One row of a leaderboard.</summary>
public sealed class LeaderboardItemDTO
{
    public string? uni;
    public long score;
    public string? name;
    public int weapon;
    public int weaponLv;
    public int robot;
    public int rank;

    public LeaderboardItemDTO()
    {
    }

    public LeaderboardItemDTO(string? uni, long score, string? name, int weapon, int weaponLv, int robot, int rank)
    {
        this.uni = uni;
        this.score = score;
        this.name = name;
        this.weapon = weapon;
        this.weaponLv = weaponLv;
        this.robot = robot;
        this.rank = rank;
    }
}

/// <summary>The reply to a score upload.</summary>
public sealed class LeaderboardDownDTO
{
    public long lastScore;
    public int myRank;
    public int leaderboardId;
}
