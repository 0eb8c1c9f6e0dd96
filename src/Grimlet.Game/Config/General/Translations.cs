namespace Grimlet.Game;

/// <summary>
/// A feature's tips are written in English beside its other rows. Each further language has a file of its own with the columns "id" and
/// its code, which fills that column of the table.
/// </summary>
public static class Translations
{
    public const string Folder = "languages";

    public static IReadOnlyList<string> Languages { get; } =
    [
        nameof(TipsItem.zh), nameof(TipsItem.zh_tw), nameof(TipsItem.ja), nameof(TipsItem.ko), nameof(TipsItem.de), nameof(TipsItem.fr),
        nameof(TipsItem.ru),
    ];

    public static string FileOf(string language) => $"{Folder}/{language}.csv";

    /// <summary>The rows of a language's file.</summary>
    public static TipsItem[] Read(ContentLibrary content, string language) =>
        content.Files(Folder, ".csv").Contains(FileOf(language))
            ? TableCsv.Read<Tips>(FileOf(language), content.ReadText(FileOf(language))).items
            : [];

    public static void AddTo(Tips tips, ContentLibrary content)
    {
        foreach (string language in Languages)
        {
            var column = TableColumn.Find(typeof(TipsItem), language)!;
            foreach (var translated in Read(content, language))
            {
                if (tips.Get(translated.id) is { } tip)
                    column.Parse(tip, column.Format(translated));
            }
        }
    }
}
