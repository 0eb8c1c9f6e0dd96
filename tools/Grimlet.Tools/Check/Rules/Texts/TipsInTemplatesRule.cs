/*
 * Walks the nodes of the usable templates and reports, at its place in the template, a tip id that
 * is not 0 and has no row in Tips.
 */
namespace Grimlet.Tools;

/// <summary>Every tip that a template's text names has a row.</summary>
public sealed class TipsInTemplatesRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        var tips = content.Catalog<TableCatalog>().Get<Tips>();
        foreach (var node in content.Catalog<TemplateCatalog>().Usable.SelectMany(template => template.Design.SelfAndDescendants()))
        {
            // The first component that has the value decides: a Tip of 0 on a Text ends the search
            // before TextId is read.
            var tip = node.Get(typeof(Text))?["Tip"] ?? node.Get(typeof(MultilingualText))?["TextId"]
                ?? node.Get(typeof(LanguageTip))?["TipId"];
            if (tip is not null && tip.AsInt() != 0 && tips.Get(tip.AsInt()) is null)
                report.Add(tip.Location, $"the tip {tip.AsInt()} has no row in tables/Tips");
        }
    }
}
