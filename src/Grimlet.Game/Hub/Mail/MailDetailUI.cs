/*
 * Opening the panel marks the mail as read, saves, and fills in its text and rewards. Collecting
 * then takes one of two ways: a client mail is removed and its rewards added at once, while any
 * other goes through the mail manager. The button is checked on opening, after a request and on
 * each UIFresh event.
 */
namespace Grimlet.Game;

/// <summary>Shows the mail that is its argument, and collects what came with it.</summary>
public sealed class MailDetailUI : BaseUi
{
    [Bind] private Button m_BtnC = null!, m_BtnReceive = null!;
    [Bind] private Text m_TitleTxt = null!, m_Letter = null!, m_RemainDays = null!;
    [Bind] private Image m_ItemBg = null!;
    [Bind] private ItemShowNode m_Item = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        if (arg is not MailDTO mail)
        {
            TouchClose();
            return;
        }

        bool received = mail.state == MailConstVal.STATE_RECEIVED;
        // A collected mail keeps its state, since marking it as read would offer its rewards
        // again.
        if (!received)
            mail.state = MailConstVal.STATE_HAD_READ;
        Misc.SaveData();

        var rewards = mail.Rewards();
        m_TitleTxt.Value = mail.Subject();
        m_Letter.Value = mail.Body();
        m_RemainDays.Value = mail.TimeLeft();
        new RowPool<ItemShowNode>(m_Item).Fill(rewards, (cell, reward) => cell.SetUiInfo(reward));
        m_ItemBg.Node.Active = rewards.Count > 0;
        mail.ShowStatus(m_ItemBg);
        m_BtnReceive.Node.Active = !received;
        m_BtnReceive.OnClick(mail.client ? () => CollectLocally(mail) : () => AskServer(mail));
        Listeners.Add(MsgIds.UIFresh, FreshButton);
        FreshButton();
    }

    protected override void InitOnceInfo() => m_BtnC.OnClick(TouchClose);

    /// <summary>The server takes one request at a time.</summary>
    private void FreshButton() => m_BtnReceive.Interactable = string.IsNullOrEmpty(Managers.GetMailMgr().m_CurMessageMailIds);

    private void CollectLocally(MailDTO mail)
    {
        var rewards = mail.Rewards();
        // Off the list before its rewards are added, so that it cannot be collected from there
        // again.
        Misc.ClientMails.Remove(mail);
        Misc.SaveData();
        Inventory.AddItem(rewards);
        if (rewards.Count > 0)
            CommonGetItemUI.Show(rewards);
        // An open mailbox does not find this id among the server's mails, and so hides the row.
        Events.Broadcast(MsgIds.MailStatusChange, mail.mailId);
        TouchClose();
    }

    private void AskServer(MailDTO mail)
    {
        Managers.GetMailMgr().Collect(mail);
        FreshButton();
    }
}
