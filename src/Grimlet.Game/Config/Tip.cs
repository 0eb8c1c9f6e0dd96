using System.Globalization;

namespace Grimlet.Game;

/// <summary>The texts that the player reads, in the current language.</summary>
public static class Tip
{
    public static string Text(int tipId) => Tables.GetTipsInCurLanguage(tipId);

    /// <summary>The tip with {0}, {1} and so on filled in.</summary>
    public static string Text(int tipId, params object?[] values) => Format(Text(tipId), values);

    /// <summary>
    /// Fills a text's placeholders in the manner of the current language. Fractions show 15 digits, which hides the noise of binary
    /// arithmetic.
    /// </summary>
    public static string Format(string text, params object?[] values)
    {
        try
        {
            return string.Format(Wording.Current, text, Array.ConvertAll(values, Tidy));
        }
        catch (FormatException)
        {
            Log.Error($"The text \"{text}\" cannot be filled from {values.Length} values.");
            return text;
        }
    }

    private static object? Tidy(object? value) => value switch
    {
        double number => double.Parse(number.ToString("G15", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture),
        float number => float.Parse(number.ToString("G7", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture),
        _ => value,
    };

    /// <summary>What the player calls an item.</summary>
    public static string ItemName(int itemId) => Text(Shortcuts.Tables.ItemData[itemId].sourceLanguage);
}
