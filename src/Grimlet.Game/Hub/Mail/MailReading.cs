using System.Globalization;
using System.Text.Json;

namespace Grimlet.Game;

/// <summary>A mail as the player reads it. Its fields may come from a server, so nothing in them is trusted to be well formed.</summary>
internal static class MailReading
{
    private const int TipExpiresIn = 5504;
    private const int TipSentOn = 5505;

    public static string Subject(this MailDTO mail) => TipOrText(mail.title ?? mail.titleProfile ?? "");

    /// <summary>A body may be a format and its values, all joined by a separator.</summary>
    public static string Body(this MailDTO mail)
    {
        string[] parts = (mail.content ?? mail.contentProfile ?? "").Split(GameConstVal.ParamMail);
        string text = TipOrText(parts[0]);
        try
        {
            return parts.Length == 1 ? text : string.Format(CultureInfo.InvariantCulture, text, [.. parts.Skip(1)]);
        }
        catch (FormatException)
        {
            return text;
        }
    }

    public static List<ItemDTO> Rewards(this MailDTO mail)
    {
        try
        {
            return string.IsNullOrEmpty(mail.items) ? [] : GameJson.ToObject<List<ItemDTO>>(mail.items);
        }
        catch (JsonException)
        {
            Log.Warning($"The items of mail {mail.mailId} cannot be read.");
            return [];
        }
    }

    public static string TimeLeft(this MailDTO mail) =>
        Tip.Text(TipExpiresIn, Tables.GetDayOrHourInCurLanguage(mail.loseTime - (mail.client ? NowMills : DateTimeUtil.DeviceMills)));

    public static string SentOn(this MailDTO mail)
    {
        var date = DateTimeUtil.GetDate(mail.sendTime);
        return Tip.Text(TipSentOn, date.Month, date.Day, date.Year);
    }

    /// <summary>Gives the plate behind a mail, and all that is on it, the look of a collected mail or of a waiting one.</summary>
    public static void ShowStatus(this MailDTO mail, Image plate)
    {
        bool received = mail.state == MailConstVal.STATE_RECEIVED;
        plate.SetSprite(received ? "UI/Mail/openBg" : "UI/Mail/closeBg");
        plate.Node.GetOrAdd<UiGroup>().Alpha = received ? 0.7f : 1f;
    }

    private static string TipOrText(string text) =>
        int.TryParse(text, out int tipId) && Tables.TipsData.Get(tipId) is not null ? Tip.Text(tipId) : text;
}
