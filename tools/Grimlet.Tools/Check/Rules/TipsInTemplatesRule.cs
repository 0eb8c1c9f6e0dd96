/*
 * Looks through the nodes of the usable templates for a Text with a Tip and reports the ids that
 * Tips does not hold.
 */
using Grimlet.Game;

namespace Grimlet.Tools;

/// <summary>Every tip that a template's text names has a row.</summary>
public sealed class TipsInTemplatesRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        var tips = content.Catalog<TableCatalog>().Get<Tips>();
        foreach (var node in content.Catalog<TemplateCatalog>().Usable.SelectMany(template => template.Design.SelfAndDescendants()))
        {
            // An id of 0 passes without a row, and so does a node without a Text.
            if (node.Get(typeof(Text))?["Tip"] is { } tip && tip.AsInt() != 0 && tips.Get(tip.AsInt()) is null)
            {
                report.Add(tip.Location, $"the tip {tip.AsInt()} has no row in tables/Tips");
            }
        }
    }
}
