using Microsoft.Data.Sqlite;

namespace Grimlet.Server;

/// <summary>Runs statements whose values are bound to the parameters $1, $2 and so on.</summary>
internal readonly struct Sql(SqliteConnection connection)
{
    public void Execute(string statement, params object[] values)
    {
        using var command = Prepare(statement, values);
        command.ExecuteNonQuery();
    }

    /// <summary>The first column of the first row; none when there is no row.</summary>
    public long? Number(string statement, params object[] values)
    {
        using var command = Prepare(statement, values);
        return command.ExecuteScalar() as long?;
    }

    public List<T> Rows<T>(string statement, Func<SqliteDataReader, T> read, params object[] values)
    {
        using var command = Prepare(statement, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    private SqliteCommand Prepare(string statement, object[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = statement;
        for (int i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}
