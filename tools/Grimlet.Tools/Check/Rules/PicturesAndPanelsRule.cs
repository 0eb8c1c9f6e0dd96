/*
 * Checks that sprites exist for items other than weapons and for quest rewards, then searches the
 * source files for calls that open a panel by a Wndid constant. CheckPanel follows such a constant
 * to its settings row, its template and the BaseUi component on the root, and reports the first
 * link that is broken.
 */
using System.Text.RegularExpressions;
using Grimlet.Game;

namespace Grimlet.Tools;

/// <summary>Every item and quest reward has its pictures, and every panel that code opens has its template.</summary>
public sealed class PicturesAndPanelsRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        var sprites = content.Catalog<SpriteCatalog>();
        // Weapons are left to GearRule, which also knows the pictures whose paths are derived by a
        // suffix.
        foreach (var item in content.Catalog<TableCatalog>().Get<Item>().items.Where(item => !ItemTypeConstVal.isWeapon(item.showtype)))
        {
            // An empty path means no picture and passes. Distinct keeps a sprite that serves as
            // both pictures from being reported twice.
            foreach (string picture in new[] { item.image_grow, item.image_icon }.Distinct()
                .Where(path => path.Length > 0 && !sprites.Contains(path)))
            {
                report.Add(item.Source, $"there is no sprite {picture}: add it to content/sprites");
            }
        }

        foreach (var quest in content.Catalog<TableCatalog>().Get<Quest>().items.Where(quest => quest.awardIcon.Length > 0))
        {
            if (!sprites.Contains(quest.awardIcon))
                report.Add(quest.Source, $"there is no sprite {quest.awardIcon}: add it to content/sprites");
        }

        var templates = content.Catalog<TemplateCatalog>();
        foreach (var file in SourceFile.Beside(content).Where(file => file.ClassName != nameof(Wndid)))
        {
            foreach (var opening in Regex.Matches(file.Text, @"Open\w*\(Wndid\.(\w+)").AsEnumerable())
                report.Try(() => CheckPanel(opening.Groups[1].Value, file.PlaceOf(opening.Index), templates, report));
        }
    }

    private static void CheckPanel(string constant, string opener, TemplateCatalog templates, ContentReport report)
    {
        // A name that is no public field of Wndid, or whose value is no string, is skipped.
        if (typeof(Wndid).GetField(constant)?.GetValue(null) is not string panel)
            return;
        // Each branch relies on the one before: without the row there is no ResPath, and without
        // the template nothing to search for a BaseUi.
        if (!Wndid.gWndInfo.TryGetValue(panel, out var info))
            report.Add(opener, $"this opens {constant}, which has no row in Wndid.Settings.cs");
        else if (!templates.Definitions.Contains(info.ResPath))
            report.Add(opener, $"this opens {constant}, but there is no template {info.ResPath}: add it to content/templates");
        else if (templates.Find(info.ResPath)!.Design is { } design && design.Get(typeof(BaseUi)) is null)
            report.Add(design.Location, $"{info.ResPath} needs the class of its panel on its root, as in {constant}: {{}}");
    }
}
