using System.Text.RegularExpressions;
using Grimlet.Game;

namespace Grimlet.Tools;

/// <summary>Every item and quest reward has its pictures, and every panel that code opens has its template.</summary>
public sealed class PicturesAndPanelsRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        var sprites = content.Catalog<SpriteCatalog>();
        foreach (var item in content.Catalog<TableCatalog>().Get<Item>().items)
        {
            foreach (string picture in new[] { item.image_grow, item.image_icon }.Distinct()
                .Where(path => path.Length > 0 && !sprites.Contains(path)))
                report.Add(item.Source, $"there is no sprite {picture}");
        }

        foreach (var quest in content.Catalog<TableCatalog>().Get<Quest>().items.Where(quest => quest.awardIcon.Length > 0))
        {
            if (!sprites.Contains(quest.awardIcon))
                report.Add(quest.Source, $"there is no sprite {quest.awardIcon}");
        }

        var templates = content.Catalog<TemplateCatalog>().Definitions;
        foreach (var file in SourceFile.Beside(content).Where(file => file.ClassName != nameof(Wndid)))
        {
            foreach (var opening in Regex.Matches(file.Text, @"Open\w*\(Wndid\.(\w+)").AsEnumerable())
            {
                string panel = (string)typeof(Wndid).GetField(opening.Groups[1].Value)!.GetValue(null)!;
                if (!templates.Contains(Wndid.gWndInfo[panel].ResPath))
                    report.Add(
                        file.PlaceOf(opening.Index), $"this opens {panel}, but there is no template {Wndid.gWndInfo[panel].ResPath}");
            }
        }
    }
}
