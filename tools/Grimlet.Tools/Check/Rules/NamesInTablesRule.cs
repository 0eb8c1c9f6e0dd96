using System.Reflection;
using System.Text.RegularExpressions;

namespace Grimlet.Tools;

/// <summary>
/// A path in a table leads to a picture, a template or a sound, and a name for which code looks is one that the code or a template knows.
/// </summary>
public sealed class NamesInTablesRule : ICheckRule
{
    /// <summary>A path below one of the content's folders; the game fills in a closing <c>{0}</c>.</summary>
    private static readonly Regex s_path = new(@"^[A-Z]\w*(/\w+)*/\w*(\{0\})?$");

    /// <summary>Texts for the player, in which a slash is only a slash.</summary>
    private static readonly Type[] s_texts = [typeof(Tips), typeof(RandomName), typeof(ForbiddenName)];

    /// <summary>The columns with names that are no paths.</summary>
    private static readonly (Type Table, string Columns)[] s_names =
    [
        (typeof(Activity), "id"),
        (typeof(Drop), "prop"),
        (typeof(Effect), "id"),
        (typeof(EvilOriginExtraEffect), "effectType"),
        (typeof(Item), "propEffect openBoxImg closeBoxImg"),
        (typeof(NewbieGuide), "param panel"),
        (typeof(Shop_gaming_data), "skillId"),
        (typeof(Skill), "id"),
        (typeof(WeaponCoreTotalGrade), "effectType"),
    ];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        foreach (var type in TableCatalog.TableTypes.Except(s_texts))
            report.Try(() => CheckPaths(tables.Get(type), content, report));

        CheckCountdowns(tables.Get<Item>(), content.Catalog<SpriteCatalog>(), report);
        foreach (var entry in tables.Get<MainUIIcon>().items.Where(entry => !IsHubEntry(entry.id)))
            report.Add(entry.Source, $"the main screen has no entry {entry.id}: use the name of a HubEntry of MainUi");

        var code = SourceFile.Beside(content);
        if (code.Count == 0)
            return;
        var templates = content.Files("templates", ".yaml").Select(content.ReadText);
        var words = SourceFile.WordsOf(code.Select(file => file.Text).Concat(templates), StringComparer.OrdinalIgnoreCase);

        foreach (var (table, columns) in s_names)
        {
            foreach (var row in tables.Get(table).Records)
            {
                foreach (var (column, name) in Texts(row).Where(cell => columns.Split(' ').Contains(cell.Column)))
                {
                    if (IsWord(name) && !words.Contains(name) && !words.Contains(name + FightWeaponMgr.SuperSuffix))
                        report.Add(row.Source, $"{column} names {name}, which neither the code nor a template knows: is it mistyped?");
                }
            }
        }
    }

    private static void CheckPaths(Table table, ContentLibrary content, ContentReport report)
    {
        var sprites = content.Catalog<SpriteCatalog>();
        var templates = content.Catalog<TemplateCatalog>().Definitions;
        var sounds = content.Catalog<SoundCatalog>().Definitions;

        // GearRule knows better where a weapon's pictures come from.
        foreach (var row in table.Records.Where(row => row is not ItemItem item || !ItemTypeConstVal.isWeapon(item.showtype)))
        {
            foreach (var (column, path) in Texts(row).Where(cell => s_path.IsMatch(cell.Text) && !Exists(cell.Text)))
                report.Add(row.Source, $"{column} names {path}, but there is no such sprite, template or sound: add it or mend the path");
        }

        bool Exists(string path) => path.EndsWith("{0}", StringComparison.Ordinal)
            ? templates.Names.Any(name => name.StartsWith(path[..^3], StringComparison.OrdinalIgnoreCase))
            : sprites.Contains(path) || templates.Contains(path) || sounds.Contains(AudioConfig.Root + path);
    }

    private static bool IsHubEntry(string name) =>
        typeof(MainUi).GetField(name, BindingFlags.Instance | BindingFlags.NonPublic)?.FieldType == typeof(HubEntry);

    /// <summary>What the hero has picked up or hired counts down beside a picture that is found by its name alone.</summary>
    private static void CheckCountdowns(Item items, SpriteCatalog sprites, ContentReport report)
    {
        foreach (var item in items.items.Where(item => !ItemTypeConstVal.isWeapon(item.showtype) && IsWord(item.image_time)))
        {
            if (!sprites.Contains(GearRule.HudIcons + item.image_time))
                report.Add(item.Source, $"image_time names {item.image_time}, but there is no sprite {GearRule.HudIcons}{item.image_time}");
        }
    }

    private static bool IsWord(string name) => name.Length > 0 && !char.IsDigit(name[0]) && !name.Contains('/');

    private static IEnumerable<(string Column, string Text)> Texts(TableRecord row) => TableColumn.Of(row.GetType())
        .SelectMany(column => column.Read(row) switch
        {
            string text => [(column.Name, text)],
            string[] texts => texts.Select(text => (column.Name, text)),
            _ => [],
        });
}
