/*
 * Searches the source files beside the content for calls that open a panel by a Wndid constant,
 * and follows each constant to its settings row, its template and the BaseUi component on the
 * template's root. CheckPanel reports the first link that is broken, at the call or at the
 * template.
 */
using System.Text.RegularExpressions;

namespace Grimlet.Tools;

/// <summary>Every panel that code opens has its settings, its template and its class.</summary>
public sealed class PanelsRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        var templates = content.Catalog<TemplateCatalog>();
        foreach (var file in SourceFile.Beside(content).Where(file => file.ClassName != nameof(Wndid)))
        {
            // Only a constant written directly behind the bracket is found; its name is the first
            // group.
            foreach (var opening in Regex.Matches(file.Text, @"Open\w*\(Wndid\.(\w+)").AsEnumerable())
                report.Try(() => CheckPanel(opening.Groups[1].Value, file.PlaceOf(opening.Index), templates, report));
        }
    }

    private static void CheckPanel(string constant, string opener, TemplateCatalog templates, ContentReport report)
    {
        if (typeof(Wndid).GetField(constant)?.GetValue(null) is not string panel)
            return;
        // The order matters: the row supplies ResPath, and Contains has to hold before Find is
        // used.
        if (!Wndid.gWndInfo.TryGetValue(panel, out var info))
            report.Add(opener, $"this opens {constant}, which has no row in Wndid.Settings.cs");
        else if (!templates.Definitions.Contains(info.ResPath))
            report.Add(opener, $"this opens {constant}, but there is no template {info.ResPath}: add it to content/templates");
        else if (templates.Find(info.ResPath)!.Design is { } design && design.Get(typeof(BaseUi)) is null)
            report.Add(design.Location, $"{info.ResPath} needs the class of its panel on its root, as in {constant}: {{}}");
    }
}
