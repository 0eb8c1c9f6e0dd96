/*
 * Logs in by device id and stores the account that the server returns. Request sends an empty
 * body, because MakeHeader puts the device and the game into headers. Response checks the token,
 * saves it with the id, and then starts the message given by nextKey.
 */
namespace Grimlet.Game;

/// <summary>Logs in with the device id, and stores the account id and the token.</summary>
public sealed class AccountLoginMessageHandler : BaseMessageHandler
{
    public override MessageTypeConstVal Type => MessageTypeConstVal.AccountLogin;

    public override void Request(int nextKey)
    {
        Log.Info("AccountLoginMessageHandler nextKey = " + nextKey);
        Send("", nextKey);
    }

    public override void Response(string responseText, int nextKey)
    {
        var login = GameJson.ToObject<PlatformResponceDTO>(responseText);
        // Checked before anything is stored, so a reply without a token leaves the saved account
        // as it was and leads to ErrorResponse.
        if (string.IsNullOrEmpty(login.token))
            throw new InvalidDataException("The login reply carries no token.");
        var account = RemoteSave.GetData();
        account.accountId = login.id;
        account.token = login.token;
        RemoteSave.SaveData();
        // Has to follow the save: the next handler may read the account id and token for its
        // headers.
        MessageHandlerFactory.GetInstance().Request(nextKey, 0);
    }

    /// <summary>
    /// Does not call the base method, whose account headers carry the id and token that this login
    /// is yet to fetch.
    /// </summary>
    public override void MakeHeader(HttpCall request)
    {
        request.SetHeader("Content-Type", "application/x-www-form-urlencoded;charset=UTF-8");
        request.SetHeader("device", RemoteSave.GetUni(0));
        request.SetHeader("platform", "11");
        request.SetHeader("platformkind", "0");
        request.SetHeader("gameid", GameId);
        request.SetHeader("scene", Rng.Range(1000, 10000).ToString());
    }

    public override string GetFormat() => "{0}usercenter/login";

    public override string GetMethod() => HttpCall.Get;
}
