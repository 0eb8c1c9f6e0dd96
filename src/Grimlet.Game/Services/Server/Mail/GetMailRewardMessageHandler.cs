/*
 * Asks the server to pay out one mail and grants the items it answers with. MailMgr.Collect fills
 * the guard and records the debt before the request starts, and Receive settles that debt when the
 * reply comes. A refusal leads to a fresh mail list, while a failure shows a tip.
 */
namespace Grimlet.Game;

/// <summary>
/// Collects the reward of the mail named in <see cref="MailMgr.m_CurMessageMailIds"/>, and releases that guard on every end.
/// </summary>
public sealed class GetMailRewardMessageHandler : BaseMessageHandler
{
    private const int TipNoServer = 4198;

    private static readonly Vector3 s_flightStart = new(0, 0, 100);

    public override MessageTypeConstVal Type => MessageTypeConstVal.GetMailReward;

    private static MailMgr Mails => Managers.GetMailMgr();

    public override void Request(int nextKey)
    {
        var account = RemoteSave.GetData();
        if (!RemoteSave.HasAccount || account.token == null)
        {
            Fail();
            return;
        }
        Send(GameJson.ToJson(new MailDTO { userId = account.accountId.ToString(), mailIds = Mails.m_CurMessageMailIds }), nextKey);
    }

    public override void Response(string responseText, int nextKey)
    {
        // A throw in this method is caught by RemoteSaveUtil, which then calls ErrorResponse, so
        // the guard is released on that path too.
        var rewards = GameJson.ToObject<PlatformResponceDTO<Dictionary<int, string?>>>(responseText).data
            ?? throw new InvalidDataException("The reply carries no rewards.");
        foreach (var (mailId, text) in rewards)
        {
            var items = GameJson.ToObject<List<ItemDTO>>(text ?? "[]");
            // Receive returns true just for a mail's first payout, so a repeated reply launches no
            // second flight. The panel still closes and listeners still hear of the mail.
            if (Mails.GetMailDTOMap().TryGetValue(mailId, out var mail) && Mails.Receive(mail, items))
                RewardFlight.Launch(items, s_flightStart);
            Panels.ClosePanel(Wndid.MailDetailUI);
            Events.Broadcast(MsgIds.MailStatusChange, mailId);
        }
        ReleaseGuard();
        Log.Info("GetMailRewardMessageHandler = " + ServerLog.Safe(responseText));
    }

    /// <summary>The mail may have been collected long ago, with the answer lost. The list tells.</summary>
    public override void Refused()
    {
        ReleaseGuard();
        // The debt stays open here. If the new list shows the mail as received, MailMgr pays it
        // from there.
        MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.CheckMail);
    }

    public override void ErrorResponse(HttpReply request)
    {
        base.ErrorResponse(request);
        Fail();
    }

    public override void MakeHeader(HttpCall request)
    {
        base.MakeHeader(request);
        // The guard is read again when the call is built, so it must keep its id until then: a
        // null header value stops the call.
        request.SetHeader("mailids", Mails.m_CurMessageMailIds);
    }

    public override string GetFormat() => "{0}mail/userMail/getMailReward";

    private static void Fail()
    {
        ReleaseGuard();
        FloatingTip.Show(TipNoServer);
    }

    private static void ReleaseGuard()
    {
        // Cleared before the broadcast, so listeners that redraw find no collection running.
        Mails.m_CurMessageMailIds = null;
        Events.Broadcast(MsgIds.UIFresh);
    }
}
