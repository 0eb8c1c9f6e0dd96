using System.Collections.Concurrent;

namespace Grimlet.Game;

/// <summary>Colours from their texts.</summary>
public static class ColorUtil
{
    public const string m_DeaultColor = "#FFFFFF";
    public const string m_HalfColor = "#FFFFFF80";
    public const string m_BlackColor = "#000000A0";
    public const string m_WhiteColor = "#8D8D8DA0";
    public const string m_YellowColor = "#FFE96DFF";
    public const string m_GreyColor = "#26262680";
    public const string m_RedColor = "#FF0000FF";
    public const string m_GoldColor = "#FFD147FF";
    public const string m_SilverColor = "#CDF0F9FF";
    public const string m_CopperColor = "#FF8E29FF";

    private static readonly ConcurrentDictionary<string, Color> m_ColorMap = new();

    /// <summary>The colour of "#RRGGBB[AA]" or of a role of the theme; white for anything else.</summary>
    public static Color GetColor(string colorStr) =>
        m_ColorMap.GetOrAdd(colorStr, static text => World.Current.Content.Theme.TryColor(text, out var color) ? color : Color.White);

    /// <summary>The colour of a price or a condition: the red that stands out on dark panels when it is not met.</summary>
    public static Color GetTextColor(bool isRed, string? dftColor = null) => GetColor(isRed
        ? GeneralSetting.Text(GeneralConfigConstVal.RED_COLOR)
        : dftColor ?? GeneralSetting.Text(GeneralConfigConstVal.DEFAULT_COLOR));

    public static Color GetSpecialColor(bool isSpecial, string redColor) => GetColor(isSpecial ? redColor : m_DeaultColor);

    public static Color GetHalfA(Color color) => color.WithAlpha(color.A / 2f);
}
