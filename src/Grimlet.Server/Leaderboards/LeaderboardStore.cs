namespace Grimlet.Server;

/// <summary>The players' best scores, ranked together with the <see cref="Rivals"/>. Rivals and older accounts win ties.</summary>
internal sealed class LeaderboardStore(Database database)
{
    private const int RowsShown = 100;

    /// <summary>Records the entry, keeping the better of the old and the new score.</summary>
    public (long LastScore, long Score, int Rank) Submit(long account, Submission entry) => database.InTransaction(sql =>
    {
        int board = entry.LeaderboardId;
        long lastScore = sql.Number("SELECT score FROM scores WHERE board = $1 AND account = $2", board, account) ?? 0;
        long score = Math.Max(lastScore, entry.Score);
        sql.Execute(
            "INSERT OR REPLACE INTO scores (board, account, score, name, weapon, weapon_level, robot) VALUES ($1, $2, $3, $4, $5, $6, $7)",
            board, account, score, entry.Name!, entry.Weapon, entry.WeaponLv, entry.Robot);
        long? playersAhead = sql.Number(
            "SELECT COUNT(*) FROM scores WHERE board = $1 AND (score > $2 OR (score = $2 AND account < $3))", board, score, account);
        return (lastScore, score, 1 + (int)playersAhead!.Value + Rivals.On(board, entry.Name!).Count(rival => rival.Score >= score));
    });

    /// <summary>The board as that player sees it.</summary>
    public List<Entry> Top(int board, string player)
    {
        var players = database.InTransaction(sql => sql.Rows(
            "SELECT account, score, name, weapon, weapon_level, robot FROM scores WHERE board = $1 ORDER BY score DESC, account LIMIT $2",
            row => new Entry(row.GetString(0), row.GetInt64(1), row.GetString(2), row.GetInt32(3), row.GetInt32(4), row.GetInt32(5)),
            board, RowsShown));
        var ranked = Rivals.On(board, player).Concat(players).OrderByDescending(entry => entry.Score).Take(RowsShown);
        return [.. ranked.Select((entry, index) => entry with { Rank = index + 1 })];
    }
}
