namespace Grimlet.Server;

/// <summary>The players' mailboxes.</summary>
internal sealed class MailStore(Database database, TimeProvider time)
{
    private const int Unread = 1;
    private const int Collected = 3;
    private const int WelcomeType = 1;

    // The game shows a title or a text that is a tip's id in the player's language.
    private const string WelcomeTitle = "125060";
    private const string WelcomeText = "125061";
    private const string WelcomeItems = """[{"itemId":7001,"num":300},{"itemId":7005,"num":50},{"itemId":7004,"num":20}]""";
    private static readonly TimeSpan s_welcomeLasts = TimeSpan.FromDays(30);

    private long Now => time.GetUtcNow().ToUnixTimeMilliseconds();

    public void SendWelcome(Sql sql, long account) => sql.Execute(
        "INSERT INTO mails (account, title, content, send_time, lose_time, items, state) VALUES ($1, $2, $3, $4, $5, $6, $7)",
        account, WelcomeTitle, WelcomeText, Now, Now + (long)s_welcomeLasts.TotalMilliseconds, WelcomeItems, Unread);

    /// <summary>The mails that have not expired, newest first.</summary>
    public List<Mail> List(long account) => database.InTransaction(sql => sql.Rows(
        "SELECT id, title, content, send_time, lose_time, items, state FROM mails WHERE account = $1 AND lose_time > $2 ORDER BY id DESC",
        row => new Mail(
            row.GetInt32(0), row.GetString(1), row.GetString(2), row.GetInt64(3), row.GetInt64(4), row.GetString(5), row.GetInt32(6),
            row.GetString(1) == WelcomeTitle ? WelcomeType : 0),
        account, Now));

    /// <summary>Marks the account's own waiting mails among these as collected, and returns their items by mail id.</summary>
    public Dictionary<int, string> Collect(long account, IEnumerable<int> mailIds) => database.InTransaction(sql => mailIds
        .SelectMany(id => sql.Rows(
            "UPDATE mails SET state = $1 WHERE id = $2 AND account = $3 AND state < $1 AND lose_time > $4 RETURNING items",
            row => (id, row.GetString(0)),
            Collected, id, account, Now))
        .ToDictionary());
}
