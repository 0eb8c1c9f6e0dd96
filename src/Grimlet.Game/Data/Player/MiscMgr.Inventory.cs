using System.Text.Json;

namespace Grimlet.Game;

// Items and packages that have no manager of their own, and the mails that the game itself writes.
public sealed partial class MiscMgr
{
    public List<MailDTO> ClientMails { get => m_Data.clientMails; set => Store(ref m_Data.clientMails, value); }
    public int ClientMailIdx { get => m_Data.clientMailIdx; set => Store(ref m_Data.clientMailIdx, value); }

    /// <summary>Notes that a mail of the server is collected; false if that was known.</summary>
    public bool NoteReceivedMail(string key)
    {
        if (HasReceivedMail(key))
            return false;

        m_Data.receivedMails.Add(key);
        SaveData();
        return true;
    }

    public bool HasReceivedMail(string key) => m_Data.receivedMails.Contains(key);

    public ItemDTO? GetItem(int itemId) => m_Data.itemMap.GetValueOrDefault(itemId.ToString());

    public double GetPackage(int itemId) => m_Data.packageMap.GetValueOrDefault(itemId.ToString());

    /// <summary>Gives a mail the next client id and puts it in the mailbox, saving at once.</summary>
    public void AddClientMail(MailDTO mail)
    {
        mail.client = true;
        mail.mailId = m_Data.clientMailIdx++;
        m_Data.clientMails.Add(mail);
        SaveData();
    }

    /// <summary>A mail's items, or null when its text is no list of known items.</summary>
    private static List<ItemDTO>? ReadAttachments(MailDTO mail)
    {
        try
        {
            var items = GameJson.ToObject<List<ItemDTO>>(mail.items ?? "");
            return items.TrueForAll(item => item is not null && Tables.ItemData.Get(item.itemId) is not null) ? items : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>A client mail is never lost: one that runs out uncollected pays by itself.</summary>
    private void GrantExpiredClientMails(double now)
    {
        var expired = m_Data.clientMails.FindAll(mail =>
            mail.loseTime > 0 && now > mail.loseTime && mail.state < MailConstVal.STATE_RECEIVED);
        foreach (var mail in expired)
        {
            if (ReadAttachments(mail) is not { } items)
            {
                Log.Warning($"Client mail {mail.mailId} has run out, but its items cannot be read: {mail.items}");
                continue;
            }

            m_Data.clientMails.Remove(mail);
            SaveData();
            Owed.SettleLate(Owed.Add(items), CommonTips.TipMail);
        }
    }
}
