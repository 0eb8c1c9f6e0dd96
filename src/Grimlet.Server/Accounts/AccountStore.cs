using System.Security.Cryptography;
using System.Text;

namespace Grimlet.Server;

/// <summary>One account for each device. Device ids and tokens both open an account, so only their hashes are kept.</summary>
internal sealed class AccountStore(Database database, MailStore mails)
{
    /// <summary>Two logins can cross each other, so a new token leaves the last few valid.</summary>
    private const int TokensKept = 4;

    public (long Account, string Token) LogIn(string device) => database.InTransaction(sql =>
    {
        long account = sql.Number("SELECT id FROM accounts WHERE device_hash = $1", Hash(device)) ?? Create(sql, device);
        string token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        sql.Execute("INSERT INTO tokens (account, hash) VALUES ($1, $2)", account, Hash(token));
        sql.Execute(
            "DELETE FROM tokens WHERE account = $1 AND id NOT IN (SELECT id FROM tokens WHERE account = $1 ORDER BY id DESC LIMIT $2)",
            account, TokensKept);
        return (account, token);
    });

    /// <summary>
    /// Whether the account has given out this token. If it comes from another device than before, the account belongs to that one from now
    /// on, which has to log in: a copy of the token may be in other hands, like the earlier id.
    /// </summary>
    public bool IsLoggedIn(long account, string token, string device) => database.InTransaction(sql =>
    {
        if (sql.Number("SELECT account FROM tokens WHERE hash = $1", Hash(token)) != account)
            return false;
        if (device is "" || !Adopt(sql, account, device))
            return true;
        sql.Execute("DELETE FROM tokens WHERE account = $1", account);
        return false;
    });

    /// <summary>False if the device has it already, or has an account of its own.</summary>
    private static bool Adopt(Sql sql, long account, string device) => sql.Number(
        "UPDATE OR IGNORE accounts SET device_hash = $2 WHERE id = $1 AND device_hash <> $2 RETURNING id",
        account, Hash(device)) is not null;

    private static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    private long Create(Sql sql, string device)
    {
        long account = sql.Number("INSERT INTO accounts (device_hash) VALUES ($1) RETURNING id", Hash(device))!.Value;
        mails.SendWelcome(sql, account);
        return account;
    }
}
