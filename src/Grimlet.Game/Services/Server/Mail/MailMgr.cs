using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>The mails that the server listed last. They are not saved: every full start fetches them again.</summary>
public sealed class MailMgr
{
    /// <summary>The id of the mail being collected, or none. While it is set no other collection starts.</summary>
    public string? m_CurMessageMailIds;

    private readonly Dictionary<int, MailDTO> m_MailDTOMap = [];
    private MailDTO[]? m_MailDTOs;

    private IEnumerable<MailDTO> AllMails => (m_MailDTOs ?? []).Concat(Managers.GetMiscMgr().ClientMails);

    public void AfterInit() => MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.CheckMail);

    public void SetMailDTOs(MailDTO[]? mails)
    {
        m_MailDTOs = mails;
        foreach (var mail in mails ?? [])
        {
            m_MailDTOMap[mail.mailId] = mail;
        }
    }

    public MailDTO[]? GetMailDTOs() => m_MailDTOs;

    public Dictionary<int, MailDTO> GetMailDTOMap() => m_MailDTOMap;

    public bool IsMailRed() => AllMails.Any(mail => mail.state is MailConstVal.STATE_UNREAD or MailConstVal.STATE_HAD_READ);

    public bool HaveMail() => AllMails.Any();
}
