namespace Grimlet.Server;

/// <summary>Keeps, for each account, the save with the highest index.</summary>
internal sealed class SaveStore(Database database)
{
    /// <summary>Stores the save unless one of the same or a higher index is there, and returns the one that is kept.</summary>
    public string Offer(long account, long index, string json) => database.InTransaction(sql =>
    {
        sql.Execute(
            """
            INSERT INTO saves (account, save_index, json) VALUES ($1, $2, $3)
            ON CONFLICT (account) DO UPDATE SET save_index = $2, json = $3 WHERE $2 > save_index
            """,
            account, index, json);
        return sql.Rows("SELECT json FROM saves WHERE account = $1", row => row.GetString(0), account).Single();
    });
}
