/*
 * Fills a row from its mail and opens the detail panel on a tap. The mailbox calls Show again once
 * the mail is collected, so each call sets text, rewards and status afresh.
 */
namespace Grimlet.Game;

/// <summary>One mail in the mailbox, with its first few rewards.</summary>
public sealed class MailUI_MailItemUI : Widget
{
    [Bind(".")] private Image m_Bg = null!;
    [Bind] private Image m_Envelope = null!;
    [Bind] private Text m_MailTitle = null!, m_RemainDays = null!, m_SendTime = null!;
    [Bind] private Node m_Red = null!;
    [Bind("RewardItem")] private ItemShowNode[] m_RewardItems = [];

    public void Show(MailDTO mail)
    {
        m_MailTitle.Value = mail.Subject();
        m_RemainDays.Value = mail.TimeLeft();
        m_SendTime.Value = mail.SentOn();

        var rewards = mail.Rewards();
        foreach (var (index, cell) in m_RewardItems.Index())
        {
            // With 2 rewards and 4 cells, the last two cells are hidden; rewards beyond the last
            // cell do not show.
            cell.Node.Active = index < rewards.Count;
            if (cell.Node.Active)
                cell.SetUiInfo(rewards[index]);
        }

        m_Red.Active = mail.state != MailConstVal.STATE_RECEIVED;
        m_Envelope.SetSprite(m_Red.Active ? "UI/Mail/closeMail" : "UI/Mail/openMail");
        mail.ShowStatus(m_Bg);
        Node.Require<Button>().OnClick(() => Panels.OpenPanel(Wndid.MailDetailUI, mail));
    }
}
