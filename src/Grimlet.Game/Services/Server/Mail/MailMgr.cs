namespace Grimlet.Game;

/// <summary>
/// The mails that the server listed last. They are not saved: every full start fetches them again. A reward is owed from the moment it is
/// asked for. If the answer goes missing, the next list tells whether it is due.
/// </summary>
public sealed class MailMgr
{
    /// <summary>The id of the mail being collected, or none. While it is set no other collection starts.</summary>
    public string? m_CurMessageMailIds;

    private readonly Dictionary<int, MailDTO> m_MailDTOMap = [];
    private MailDTO[]? m_MailDTOs;

    private IEnumerable<MailDTO> AllMails => (m_MailDTOs ?? []).Concat(Misc.ClientMails);

    public void AfterInit() => MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.CheckMail);

    /// <summary>Asks the server for a mail's reward.</summary>
    public void Collect(MailDTO mail)
    {
        m_CurMessageMailIds = $"{mail.mailId}";
        if (DebtOf(mail) == null)
            Owed.Add(new DebtDTO { mail = KeyOf(mail), items = Marked(mail.Rewards()) });
        MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.GetMailReward);
    }

    /// <summary>Grants what the server has paid out for a mail. Only the first call for a mail does.</summary>
    public bool Receive(MailDTO mail, List<ItemDTO> items)
    {
        mail.state = MailConstVal.STATE_RECEIVED;
        return Misc.NoteReceivedMail(KeyOf(mail))
            && Owed.Settle(Owed.Replace(DebtOf(mail), new DebtDTO { mail = KeyOf(mail), items = Marked(items) }));
    }

    public void SetMailDTOs(MailDTO[]? mails)
    {
        m_MailDTOs = mails;
        if (mails == null)
            return;
        foreach (var mail in mails)
        {
            m_MailDTOMap[mail.mailId] = mail;
            if (Misc.HasReceivedMail(KeyOf(mail)))
                mail.state = MailConstVal.STATE_RECEIVED;
        }
        SettleAnswered(mails);
    }

    public MailDTO[]? GetMailDTOs() => m_MailDTOs;

    public Dictionary<int, MailDTO> GetMailDTOMap() => m_MailDTOMap;

    public bool IsMailRed() => AllMails.Any(mail => mail.state is MailConstVal.STATE_UNREAD or MailConstVal.STATE_HAD_READ);

    public bool HaveMail() => AllMails.Any();

    /// <summary>A mail's name for good. Its id alone is not, since a new database counts from 1 again.</summary>
    private static string KeyOf(MailDTO mail) => mail.type > 0 ? $"type {mail.type}" : $"{mail.mailId} of {(long)mail.sendTime}";

    private static DebtDTO? DebtOf(MailDTO mail) => Owed.OfMails().Find(debt => debt.mail == KeyOf(mail));

    private static List<ItemDTO> Marked(List<ItemDTO> items)
    {
        items.ForEach(item => item.type = BehaviorTypeConstVal.OPT_MAIL);
        return items;
    }

    /// <summary>Pays what was asked for and is collected, or can no longer be, because the mail has run out since.</summary>
    private static void SettleAnswered(MailDTO[] mails)
    {
        var waiting = mails.Where(mail => mail.state < MailConstVal.STATE_RECEIVED).Select(KeyOf).ToHashSet();
        foreach (var debt in Owed.OfMails().Where(debt => !waiting.Contains(debt.mail!) && Misc.NoteReceivedMail(debt.mail!)))
        {
            Panels.ClosePanel(Wndid.MailDetailUI);
            Owed.SettleLate(debt, CommonTips.TipMail);
        }
        foreach (var mail in mails.Where(mail => mail.state == MailConstVal.STATE_RECEIVED))
        {
            Misc.NoteReceivedMail(KeyOf(mail));
            Events.Broadcast(MsgIds.MailStatusChange, mail.mailId);
        }
    }
}
