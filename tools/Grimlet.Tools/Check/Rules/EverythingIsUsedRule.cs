/*
 * Collects five kinds of leftovers as Unused records and reports those that the kept file does not
 * excuse: component classes, templates, panels without an opener, panels without settings, and
 * items. The finders compare what the program and the content define with the words and patterns
 * found in source, templates, scenes and tables. Check runs them once into a list, because it
 * reads the result in both directions: leftovers that are not kept, and kept lines that no longer
 * match a leftover. It gives up early when there is no source or a template is broken.
 */
using System.Text.RegularExpressions;

namespace Grimlet.Tools;

/// <summary>
/// Something carries every component class, names every template, opens every panel and gives every item. Paths are often put together
/// at run time, so this goes by words: it finds what was forgotten, and does not prove that a player gets there.
/// </summary>
public sealed class EverythingIsUsedRule : ICheckRule
{
    /// <summary>What is kept although nothing uses it, each with the reason.</summary>
    private const string KeptFile = "kept.yaml";

    /// <summary>
    /// Only one of the two groups takes part in a match, so joining them as "$1$2" gives the class
    /// name whichever form the code used.
    /// </summary>
    private static readonly Regex s_addedInCode = new(@"(?:Add|Make|Ensure)<(\w+)>|typeof\((\w+)\)");

    /// <summary>A panel's name where it is not just closed or looked for.</summary>
    private static readonly Regex s_opening = new(@"(?<!(?:ClosePanel|CheckPanelExit|PanelCompent(?:<\w+>)?)\(|== )\bWndid\.(\w+)");

    /// <summary>Where code may join two pieces of a name: on either side of an underscore, and before a closing number.</summary>
    private static readonly Regex s_joint = new(@"(?=_)|(?<=_)|(?<=.{4})(?=\d+$)");

    /// <summary>The UI kit is a library, and the stand-in phone's screens belong to another project.</summary>
    private static readonly Regex s_notTheGames = new("^(Kit|Platform)/");

    public void Check(ContentLibrary content, ContentReport report)
    {
        // Without source, whatever only code uses would look forgotten, so the rule stays silent
        // then, and also while templates have faults.
        var code = SourceFile.Beside(content);
        if (code.Count == 0 || !AreSound(content.Catalog<TemplateCatalog>()))
            return;

        var unused = UnusedClasses(content, code).Concat(UnusedTemplates(content, code))
            .Concat(UnopenedPanels(code)).Concat(PanelsWithoutSettings(content)).Concat(ItemsWithoutSource(content, code)).ToList();
        // A kept entry excuses by name alone, whatever the place or the kind of leftover, so one
        // line covers all leftovers of that name.
        var kept = content.ReadYaml(KeptFile).Entries;
        foreach (var (name, place, what) in unused.Where(thing => kept.All(entry => entry.Key != thing.Name)))
            report.Add(place, $"{what} {name}; use it, remove it, or give it a reason in {KeptFile}");
        // The reverse check keeps the list short: an entry whose name is no longer among the
        // leftovers is reported at its own line.
        foreach (var entry in kept.Where(entry => unused.All(thing => thing.Name != entry.Key)))
            report.Add(entry.Value.Location.ToString(), $"{entry.Key} is used or gone; remove this line");
    }

    /// <summary>A broken template hides what it uses, and has to be mended first.</summary>
    private static bool AreSound(TemplateCatalog templates)
    {
        // The faults go into a report of their own, which is only counted here, so this rule does
        // not add them to the caller's report.
        var faults = new ContentReport();
        templates.Check(faults);
        return faults.Faults.Count == 0;
    }

    private static IEnumerable<Unused> UnusedClasses(ContentLibrary content, IReadOnlyList<SourceFile> code)
    {
        var classes = Plugins.ClassesOf<Component>(typeof(App).Assembly).ToList();
        var added = code.SelectMany(file => s_addedInCode.Matches(file.Text)).Select(match => match.Result("$1$2")).ToHashSet();
        // A class is used when a node of a usable template carries it, or when its name was caught
        // in code.
        var used = content.Catalog<TemplateCatalog>().Usable
            .SelectMany(template => template.Design.SelfAndDescendants())
            .SelectMany(node => node.Components).Select(component => component.Type)
            .Concat(classes.Where(type => added.Contains(type.Name))).ToHashSet();
        // A base class counts as used as soon as a class derived from it is, since
        // IsAssignableFrom holds for the type itself and its descendants. The place is the source
        // file named after the class, or plain "src" if there is none.
        return classes.Where(type => !used.Any(type.IsAssignableFrom)).Select(type => new Unused(
            type.Name, code.FirstOrDefault(file => file.ClassName == type.Name)?.PlaceOf(0) ?? "src", "no template and no code adds"));
    }

    private static IEnumerable<Unused> UnusedTemplates(ContentLibrary content, IReadOnlyList<SourceFile> code)
    {
        var templates = content.Catalog<TemplateCatalog>().Definitions;
        // Unindented keys are cut off first, as a template's own key would otherwise count as a
        // mention of it. Of "Rocks/Tall: x" only " x" is left to search.
        var texts = Texts(content, "templates", ".yaml").Concat(Texts(content, "scenes", ".yaml"))
            .Select(text => Regex.Replace(text, @"(?m)^[^\s#]\S*:", ""));
        var words = SourceFile.WordsOf(texts.Concat(Texts(content, "tables", ".csv")).Concat(code.Select(file => file.Text)));
        // Only the last part of the path is looked up, so a mention without its folder is enough.
        return templates.Names.Where(path => !s_notTheGames.IsMatch(path) && !IsNamed(path.Split('/')[^1]))
            .Select(path => new Unused(path, templates.Find(path)!.Location.ToString(), "nothing refers to the template"));

        // A name counts when it stands whole among the words, or when both halves at some joint
        // do. "Rock12" splits into "Rock" and "12", and the digits need no mention of their own.
        // "Box7" has no joint, because fewer than four characters come before its number.
        bool IsNamed(string name) => words.Contains(name)
            || s_joint.Matches(name).Any(joint => words.Contains(name[..joint.Index]) && IsEnding(name[joint.Index..]));
        bool IsEnding(string ending) => ending.All(char.IsDigit) || words.Contains(ending);
    }

    private static IEnumerable<Unused> UnopenedPanels(IReadOnlyList<SourceFile> code)
    {
        // Code names a panel by its field, while gWndInfo is keyed by the field's value. So the
        // value decides whether it is a panel with settings, and the field's name whether
        // something opens it.
        var opened = code.SelectMany(file => s_opening.Matches(file.Text)).Select(match => match.Groups[1].Value).ToHashSet();
        return typeof(Wndid).GetFields()
            .Where(field => field.GetValue(null) is string name && Wndid.gWndInfo.ContainsKey(name) && !opened.Contains(field.Name))
            .Select(field => new Unused(field.Name, PlaceOfName(field.Name, code), "nothing opens the panel"));
    }

    private static IEnumerable<Unused> PanelsWithoutSettings(ContentLibrary content)
    {
        // The opposite direction to UnopenedPanels: it starts from templates that carry a BaseUi
        // and looks for their path among the settings, ignoring case.
        var known = Wndid.gWndInfo.Values.Select(info => info.ResPath).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return content.Catalog<TemplateCatalog>().Usable
            .Where(template => !known.Contains(template.Path) && template.Design.Get(typeof(BaseUi)) is not null)
            .Select(template => new Unused(
                template.Path.Split('/')[^1], template.Design.Location.ToString(), "no row in Wndid.Settings.cs opens the panel"));
    }

    /// <summary>
    /// Finds the declaration by the text " name = " in the source of Wndid, and falls back to the
    /// bare class name when it is not found.
    /// </summary>
    private static string PlaceOfName(string panel, IReadOnlyList<SourceFile> code) => code
        .Where(file => file.ClassName == nameof(Wndid))
        .Select(file => (File: file, Position: file.Text.IndexOf($" {panel} = ", StringComparison.Ordinal)))
        .Where(found => found.Position >= 0).Select(found => found.File.PlaceOf(found.Position)).FirstOrDefault(nameof(Wndid));

    private static IEnumerable<Unused> ItemsWithoutSource(ContentLibrary content, IReadOnlyList<SourceFile> code)
    {
        // The Item table holds the items themselves, so reading it would make them all look
        // mentioned. Tips is left out as well, so being named there is not a source.
        var tables = content.Files("tables", ".csv")
            .Where(file => file.Split('/')[1] is not (nameof(Item) or nameof(Tips))).Select(content.ReadText);
        var words = SourceFile.WordsOf(tables.Concat(Texts(content, "templates", ".yaml")).Concat(code.Select(file => file.Text)));
        // An item has a source if its opencondition begins with anything but PURCHASE. If it is
        // empty or begins with PURCHASE, a mention or the gem exception has to vouch for it.
        return content.Catalog<TableCatalog>().Get<Item>().items.Where(item => !HasSource(item))
            .Select(item => new Unused(item.name, item.Source.ToString(), "nothing gives the item"));

        // Gems of a higher level are merged from the level below.
        bool HasSource(ItemItem item) => item.opencondition is [not FilterTypeConstVal.PURCHASE, ..] || IsMentioned(item)
            || (ItemTypeConstVal.GemTypeMap.Contains(item.showtype) && GemMgr.LevelOf(item.id) > 1);
        // A weapon must be mentioned by its id; for other items the name will do too.
        bool IsMentioned(ItemItem item) =>
            words.Contains($"{item.id}") || (!ItemTypeConstVal.isWeapon(item.showtype) && words.Contains(item.name));
    }

    private static IEnumerable<string> Texts(ContentLibrary content, string folder, string extension) =>
        content.Files(folder, extension).Select(content.ReadText);

    /// <summary>
    /// Name is what the kept file is matched against, and What is the start of a sentence that the
    /// name completes.
    /// </summary>
    private sealed record Unused(string Name, string Place, string What);
}
