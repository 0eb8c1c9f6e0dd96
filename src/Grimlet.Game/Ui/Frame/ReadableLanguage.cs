namespace Grimlet.Game;

/// <summary>Keeps the game readable on a machine that has no font for the player's language.</summary>
public static class ReadableLanguage
{
    private const string English = "en";

    private static readonly PerGame<Dictionary<string, string>> s_known = new(() => []);

    /// <summary>The language itself, or English if its letters would be blank.</summary>
    public static string Of(string language)
    {
        var known = s_known.Value;
        return known.TryGetValue(language, out string? readable) ? readable : known[language] = Choose(language);
    }

    private static string Choose(string language)
    {
        // The consent is asked for before the game has its settings, so they are read from the tables.
        var list = World.Current.Content.Catalog<TableCatalog>().Get<GeneralConfig>().Get(GeneralConfigConstVal.LANGUAGE_LIST);
        if (list?.contents.Chunk(3).FirstOrDefault(entry => entry[1] == language) is not [var name, _, var family]
            || Font.Default.Covers(name))
        {
            return language;
        }

        string package = family.Contains("CJK", StringComparison.Ordinal) ? "fonts-noto-cjk" : "fonts-lato";
        Log.Error($"No font here has the letters of '{language}', so the game is in English. "
            + $"Install the font {family}; on Debian and Ubuntu it is in the package {package}.");
        return English;
    }
}
