using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>
/// Collects the reward of the mail named in <see cref="MailMgr.m_CurMessageMailIds"/>, and releases that guard on every end.
/// </summary>
public sealed class GetMailRewardMessageHandler : BaseMessageHandler
{
    private static readonly Vector3 s_flightStart = new(0, 0, 100);

    public override MessageTypeConstVal Type => MessageTypeConstVal.GetMailReward;

    private static MailMgr Mails => Managers.GetMailMgr();

    public override void Request(int nextKey)
    {
        var account = RemoteSave.GetData();
        if (!RemoteSave.HasAccount || account.token == null)
        {
            ReleaseGuard();
            return;
        }
        Send(GameJson.ToJson(new MailDTO { userId = account.accountId.ToString(), mailIds = Mails.m_CurMessageMailIds }), nextKey);
    }

    public override void Response(string responseText, int nextKey)
    {
        var rewards = GameJson.ToObject<PlatformResponceDTO<Dictionary<int, string?>>>(responseText).data;
        foreach (var (mailId, items) in rewards ?? [])
        {
            if (Mails.GetMailDTOMap().TryGetValue(mailId, out var mail))
            {
                Grant(GameJson.ToObject<ItemDTO[]>(items ?? "[]"));

                // The mail list may have been closed while the request was on its way.
                mail.state = MailConstVal.STATE_RECEIVED;
            }
            Panels.ClosePanel(Wndid.MailDetailUI);
            Events.Broadcast(MsgIds.MailStatusChange, mailId);
        }
        ReleaseGuard();
        Log.Info("GetMailRewardMessageHandler = " + ServerLog.Safe(responseText));
    }

    public override void Refused() => ReleaseGuard();

    public override void ErrorResponse(HttpReply request)
    {
        base.ErrorResponse(request);
        ReleaseGuard();
    }

    public override void MakeHeader(HttpCall request)
    {
        base.MakeHeader(request);
        request.SetHeader("mailids", Mails.m_CurMessageMailIds);
    }

    public override string GetFormat() => "{0}mail/userMail/getMailReward";

    private static void ReleaseGuard() => Mails.m_CurMessageMailIds = null;

    private static void Grant(ItemDTO[] items)
    {
        foreach (var item in items)
        {
            item.type = BehaviorTypeConstVal.OPT_MAIL;
            Events.Broadcast(MsgIds.ShowRewardGetEffect, item.itemId, item.num, s_flightStart);
            Inventory.AddItem(item);
        }
    }
}
