/*
 * Builds a row for each mail of the server's list and the client's own, and keeps the rows by mail
 * id. When MailStatusChange brings an id, its row is redrawn as collected or, if the server's map
 * lacks that mail, hidden and forgotten. Closing broadcasts UIFresh before the panel goes.
 */
namespace Grimlet.Game;

/// <summary>The mailbox: the server's mails and the game's own, unread ones first.</summary>
public sealed class MailUI : BaseUi
{
    private readonly Dictionary<int, MailUI_MailItemUI> m_MailItemMap = [];

    [Bind] private Button m_BtnC = null!;
    [Bind] private MailUI_MailItemUI m_MailItemUI = null!;
    [Bind] private Node m_Empty = null!;

    public override void TouchClose()
    {
        Events.Broadcast(MsgIds.UIFresh);
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        m_BtnC.OnClick(TouchClose);
        var mails = (Managers.GetMailMgr().GetMailDTOs() ?? []).Concat(Misc.ClientMails).OrderBy(mail => mail.state);
        new RowPool<MailUI_MailItemUI>(m_MailItemUI).Fill(mails, (row, mail) =>
        {
            m_MailItemMap[mail.mailId] = row;
            row.Show(mail);
        });
        m_Empty.Active = m_MailItemMap.Count == 0;
        Listeners.Add(MsgIds.MailStatusChange, MailStatusChange);
    }

    private void MailStatusChange(int mailId)
    {
        if (!m_MailItemMap.TryGetValue(mailId, out var row))
            return;

        if (Managers.GetMailMgr().GetMailDTOMap().TryGetValue(mailId, out var mail))
        {
            mail.state = MailConstVal.STATE_RECEIVED;
            row.Show(mail);
            return;
        }

        // A client mail has already left its list, so its row goes too, and the empty sign appears
        // with the last one.
        row.Node.Active = false;
        m_MailItemMap.Remove(mailId);
        m_Empty.Active = m_MailItemMap.Count == 0;
    }
}
