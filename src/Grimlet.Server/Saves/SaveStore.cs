using System.Text.Json.Nodes;

namespace Grimlet.Server;

/// <summary>Keeps, for each account, the save with the highest index.</summary>
internal sealed class SaveStore(Database database)
{
    /// <summary>Stores the save unless one of the same or a higher index is there, and returns the one that is kept.</summary>
    public JsonObject Offer(long account, long index, JsonObject save) => database.InTransaction(sql =>
    {
        var kept = sql.Rows("SELECT json FROM saves WHERE account = $1 AND save_index >= $2", row => row.GetString(0), account, index);
        if (kept is [var json] && Read(json) is { } newer)
            return newer;
        sql.Execute("INSERT OR REPLACE INTO saves (account, save_index, json) VALUES ($1, $2, $3)", account, index, Wire.Rewrite(save));
        return save;
    });

    /// <summary>None for a save that is damaged or that no answer could hold. The next upload replaces it.</summary>
    private static JsonObject? Read(string json)
    {
        try
        {
            return Wire.Parse<JsonObject>(json);
        }
        catch (BadHttpRequestException)
        {
            return null;
        }
    }
}
