using System.Text.RegularExpressions;

namespace Grimlet.Game;

/// <summary>Small tools of the interface: amounts, positions, effects and the device's language.</summary>
public static partial class UiTools
{
    private const int TipUnits = 145049;
    private const int LongestSuffix = 2;
    private const char NoBreakSpace = '\u00a0';

    private static readonly PerGame<string> s_deviceLanguage = new(ReadDeviceLanguage);

    /// <summary>The saved language, else the device's; English if this machine cannot show it.</summary>
    public static string CurrentLanguage =>
        ReadableLanguage.Of(Managers?.GetMiscMgr().Language is { Length: > 0 } saved ? saved : GetLanguage());

    /// <summary>An amount as every screen shows it, in four significant digits: "9999", "10.00k", "1.235m".</summary>
    public static string FormateMoney(double money)
    {
        if (money < 10000)
            return Digits(money, 0);

        int exponent = Exponent(money);
        return WithUnit(money, exponent / 3, 3 - exponent % 3);
    }

    /// <summary>What is held of a price, each with its own unit: "270.0k/19.40k".</summary>
    public static string FormateHeld(double held, double price) => $"{FormateMoney(held)}/{FormateMoney(price)}";

    /// <summary>By how much an amount grows to the eye: "+13" from "41.4" to "53.6", which show as 41 and 54.</summary>
    public static string FormateGain(double before, double after) => "+" + FormateMoney(Whole(after) - Whole(before));

    /// <summary>An amount whole and one unit smaller: "999999", "1235k".</summary>
    public static string FormateMoneyUP(double money) =>
        money < 1000000 ? Digits(money, 0) : WithUnit(money, Math.Max(1, Exponent(money) / 3 - 1), 0);

    /// <summary>Seconds with hundredths: "1:15.25".</summary>
    public static string FormatTime(float time) => WJMath.FormateTime((int)time) + Tip.Format("{0:.00}", Math.Truncate((time - (int)time) * 100) / 100);

    /// <summary>
    /// Where a point of the scene appears, in the space of a rectangle or else of the canvas above <paramref name="node"/>.
    /// </summary>
    public static Vector2 WorldToRectPos(Node node, Vector3 worldPos, UiRect? parentRectTsf = null)
    {
        var space = parentRectTsf?.Node ?? node.GetInParents<Canvas>()?.Node ?? node;
        return space.ToLocalPoint(WorldToUiWorld(worldPos)).XY();
    }

    /// <summary>The world position on the canvases that covers a point of the scene.</summary>
    public static Vector3 WorldToUiWorld(Vector3 worldPos) => ScreenToUiWorld(Camera.Main?.WorldToScreen(worldPos).XY() ?? Screen.Size / 2);

    /// <summary>The world position on the canvases of a screen position.</summary>
    public static Vector3 ScreenToUiWorld(Vector2 pos) => Panels.GetUiCanvasTsf().ToWorldPoint((pos - Screen.Size / 2).WithZ());

    /// <summary>
    /// Shows an effect inside the interface. It is drawn in its place among the widgets, or at a sorting order of its own.
    /// </summary>
    public static Node GetEffect(string path, Node parent, int? order = null, Vector3? localPosition = null)
    {
        var effect = Global.gApp.gResMgr.InstantiateObj(path, parent);
        effect.SetLayerOfTree(parent.Layer);
        if (order is { } sortingOrder)
            effect.GetOrAdd<Canvas>().SortingOrder = sortingOrder;
        if (localPosition is { } position)
            effect.LocalPosition = position;
        return effect;
    }

    /// <summary>Shows an effect inside the interface at a world position.</summary>
    public static Node GetEffect(string path, Node parent, Vector3 position)
    {
        var effect = GetEffect(path, parent);
        effect.Position = position;
        return effect;
    }

    /// <summary>Rocks a box from side to side, as just before it bursts open.</summary>
    public static Tween Rattle(Node box, float seconds)
    {
        const float Degrees = 7f, RocksPerSecond = 10f;
        return Tween.Value(
            box, 0f, 1f, seconds, t => box.LocalAngle = Degrees * MathF.Sin(t * seconds * RocksPerSecond * MathF.Tau) * (1f - t * t))
            .Eased(Ease.Linear);
    }

    public static bool IsNumeric(string value) => Numeric().IsMatch(value);

    /// <summary>The device's language as one of the game's codes, or as its own where the game has none for it.</summary>
    public static string GetLanguage() => s_deviceLanguage.Value;

    /// <summary>The display width of a name; wide characters count twice.</summary>
    public static int CountBytes(string name) => name.Sum(character => character >= 0x800 ? 2 : 1);

    private static string ReadDeviceLanguage()
    {
        string tag = OrbisNativeUtil.Instance.GetLanguage();
        Log.Info("OrbisNativeUtil.Instance.GetLanguage() = " + tag);
        string language = tag.Split('-')[0];
        if (language != "zh")
            return language.Length == 0 ? "en" : language;

        string country = OrbisNativeUtil.Instance.GetCountry().Split('_')[^1];
        Log.Info("OrbisNativeUtil.Instance.GetCountry() = " + country);
        return country is "TW" or "MO" or "HK" ? "zh_tw" : language;
    }

    /// <summary>What the current language writes for a thousand, a million and so on, in steps of a thousand.</summary>
    private static string[] m_UnitOfMeasurement => Tip.Text(TipUnits).Split(' ');

    /// <summary>The quotient falls just short at a million, a billion and so on, which therefore keep the smaller unit.</summary>
    private static int Exponent(double money) => (int)Math.Floor(Math.Log(money) / Math.Log(10));

    /// <summary>A unit that is a word, such as the German "Mio.", stands apart and takes the room of a digit: "1,23 Mio.".</summary>
    private static string WithUnit(double money, int unit, int decimals)
    {
        string[] units = m_UnitOfMeasurement;
        int known = Math.Min(unit, units.Length);
        string name = units[known - 1];
        bool isWord = name.Length > LongestSuffix;
        decimals = unit > known ? 0 : Math.Max(0, isWord ? decimals - 1 : decimals);
        return Digits(money / Math.Pow(1000, known), decimals) + (isWord ? $"{NoBreakSpace}{name}" : name);
    }

    private static double Whole(double value) => Math.Round(value, MidpointRounding.AwayFromZero);

    private static string Digits(double value, int decimals) =>
        Tip.Format($"{{0:F{decimals}}}", Math.Round(value, decimals, MidpointRounding.AwayFromZero));

    [GeneratedRegex(@"^[+-]?\d*[.]?\d*$")]
    private static partial Regex Numeric();
}
