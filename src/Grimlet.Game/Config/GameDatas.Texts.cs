namespace Grimlet.Game;

public sealed partial class GameDatas
{
    private const string English = "en";
    private const int TextsPerLanguage = 3;

    /// <summary>The game's language codes, which are also column names of the text tables.</summary>
    public string[] Languages { get; } = [English, .. Translations.Languages];

    public Dictionary<string, Font> FontMap { get; } = [];

    /// <summary>A tip in the current language, else in the default one; empty when there is no such tip.</summary>
    public string GetTipsInCurLanguage(int tipsId) => TipsData.Get(tipsId)?.In(UiTools.CurrentLanguage) ?? "";

    public Font GetFont(string? lan) => FontMap.GetValueOrDefault(lan ?? English) ?? FontMap.GetValueOrDefault(English, Font.Default);

    /// <summary>A player name in the current language.</summary>
    public string GetRandomName() => NameIn(DrawName(), UiTools.CurrentLanguage);

    /// <summary>A player name in any of the game's languages, for simulated players.</summary>
    public string GetRandomNameAll() => NameIn(DrawName(), Rng.Pick(Languages));

    /// <summary>Whether a name contains a forbidden word, letter for letter.</summary>
    public bool CheckForbiddenName(string name) =>
        ForbiddenNameConfig.items.SelectMany(group => group.name).Any(word => name.Contains(word, StringComparison.Ordinal));

    private static string? Translation(TableRecord record, string language) =>
        record.Column<object>(language) is string { Length: > 0 } text ? text : null;

    private static string NameIn(RandomNameItem? name, string language) => name is null ? "" : Translation(name, language) ?? name.en;

    private RandomNameItem? DrawName() => RandomNameConfig.Get(Rng.Range(1, RandomNameConfig.items.Length + 1));

    private void LoadFont()
    {
        foreach (string[] language in Setting(GeneralConfigConstVal.LANGUAGE_LIST).contents.Chunk(TextsPerLanguage))
            FontMap[language[1]] = Font.Of([language[2], .. Font.Default.Families]);
    }
}
