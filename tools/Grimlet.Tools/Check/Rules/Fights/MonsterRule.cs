/*
 * Goes through the monster table once and checks health and template, remembering which monster
 * claimed a template first.
 */
namespace Grimlet.Tools;

/// <summary>Each kind of monster has health and a template of its own.</summary>
public sealed class MonsterRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        // Paths that differ only in case are the same template.
        var owners = new Dictionary<string, int>(StringComparer.OrdinalIgnoreCase);
        foreach (var kind in content.Catalog<TableCatalog>().Get<Game.Data.Monster>().items)
        {
            if (kind.baseHp <= 0)
                report.Add(kind.Source, "baseHp is the health that the pass multiplies, and must be above 0");
            // A missing template is not entered among the owners, so monsters that share it are
            // each told that it is missing.
            if (content.Catalog<TemplateCatalog>().Find(kind.path) is null)
                report.Add(kind.Source, $"there is no template {kind.path}: write one on Monster/Walker, Monster/Heavy or Monster/Boss");
            else if (!owners.TryAdd(kind.path, kind.tag))
                report.Add(kind.Source, $"{kind.path} is the template of monster {owners[kind.path]}: write one for {kind.tag}");
        }
    }
}
