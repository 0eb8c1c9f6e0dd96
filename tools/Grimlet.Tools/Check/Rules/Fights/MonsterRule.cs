namespace Grimlet.Tools;

/// <summary>Each kind of monster has a template.</summary>
public sealed class MonsterRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        foreach (var kind in content.Catalog<TableCatalog>().Get<Game.Data.Monster>().items)
        {
            if (content.Catalog<TemplateCatalog>().Find(kind.path) is null)
                report.Add(kind.Source, $"there is no template {kind.path}: write one on Monster/Walker, Monster/Heavy or Monster/Boss");
        }
    }
}
