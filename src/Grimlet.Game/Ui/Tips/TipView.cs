namespace Grimlet.Game;

/// <summary>A widget that shows one tip, and says so when the tip does not exist.</summary>
public abstract class TipView : Widget
{
    public void ShowText(int id) => ShowText(Exists(id) ? Tip.Text(id) : Missing(id));

    public void ShowText(int id, string param) => ShowText(Exists(id) ? Tip.Text(id, param) : Missing(id));

    public abstract void ShowText(string text);

    private static bool Exists(int id) => Tables.TipsData.Get(id) is not null;

    private static string Missing(int id) => Tip.Format(TipsFormatConstValpublic.NO_TIPS_CONFIG_FOMAT, id);
}

/// <summary>Formats shared by the widgets that show tips.</summary>
public static class TipsFormatConstValpublic
{
    public const string NO_TIPS_CONFIG_FOMAT = "no tips : {0}";
}
