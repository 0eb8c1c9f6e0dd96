namespace Grimlet.Tools;

/// <summary>
/// Monsters that sleep until somebody comes lie at a place of the level, or in view. From the ring off the screen they would be left
/// behind asleep, and whoever has to clear their wave would wait for them in vain.
/// </summary>
public sealed class SleepersRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var sleepers = tables.Get<Game.Data.Monster>().items.Where(kind => Sleeps(content, kind)).Select(kind => kind.tag).ToHashSet();
        foreach (var wave in tables.Get<Game.Data.Wave>().items.Where(ComesFromOutOfView))
        {
            foreach (int kind in wave.enemyID.Where(sleepers.Contains))
                report.Add(wave.Source, $"wave {wave.id} would leave monster {kind} asleep out of sight: give it a nodeID");
        }
    }

    private static bool Sleeps(ContentLibrary content, MonsterItem kind) =>
        content.Catalog<TemplateCatalog>().Find(kind.path)?.Design.SelfAndDescendants().Any(node => node.Get(typeof(AIPauseAct)) is not null) == true;

    private static bool ComesFromOutOfView(WaveItem wave) => wave.nodeID.FirstOrDefault(Wave.OutCamera) == Wave.OutCamera;
}
