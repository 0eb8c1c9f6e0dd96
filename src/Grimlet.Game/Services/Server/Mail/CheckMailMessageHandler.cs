/*
 * Sends the account id and passes the returned mails to the mail manager, which settles owed
 * rewards before the interface is told to refresh. Without an account nothing is sent.
 */
namespace Grimlet.Game;

/// <summary>Fetches the mail list.</summary>
public sealed class CheckMailMessageHandler : BaseMessageHandler
{
    public override MessageTypeConstVal Type => MessageTypeConstVal.CheckMail;

    public override void Request(int nextKey)
    {
        if (RemoteSave.HasAccount)
            Send(GameJson.ToJson(new MailDTO { userId = RemoteSave.GetData().accountId.ToString() }), nextKey);
    }

    public override void Response(string responseText, int nextKey)
    {
        var mails = GameJson.ToObject<PlatformResponceDTO<MailDTO[]>>(responseText).data;
        // Null entries are dropped here, while a missing list stays null and makes SetMailDTOs
        // return before it settles anything.
        Managers.GetMailMgr().SetMailDTOs(mails?.OfType<MailDTO>().ToArray());
        Events.Broadcast(MsgIds.UIFresh);
        Log.Info("CheckMailMessageHandler = " + ServerLog.Safe(responseText));
    }

    public override string GetFormat() => "{0}mail/userMail/getAllUserMailDetail";
}
