/*
 * Notes for each monster of the normal line the serial of the pass that first brings it, then
 * compares the waves of the hard line with those notes. Economy.HardPassAsNormal translates a hard
 * pass into progress on the normal line.
 */
namespace Grimlet.Tools;

/// <summary>The hard line is played beside the normal one, and brings only monsters that the normal one has introduced by then.</summary>
public sealed class IntroductionsRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var waves = tables.Get<Game.Data.Wave>();
        var lines = tables.Get<Pass>().items.ToLookup(pass => pass.passType);
        var introductions = new Dictionary<int, int>();
        foreach (var pass in lines[PassTypeConstVal.Normal])
        {
            // TryAdd keeps the first pass in table order; later ones do not overwrite it.
            foreach (int kind in pass.waveID.Select(waves.Get).OfType<WaveItem>().SelectMany(wave => wave.enemyID))
                introductions.TryAdd(kind, pass.id % PassMgr.LineSize);
        }

        foreach (var pass in lines[PassTypeConstVal.Hard])
        {
            // The cast drops the fraction: 7.8 counts as 7, so a monster introduced by pass 8 is
            // reported.
            int won = (int)Economy.HardPassAsNormal(pass.id % PassMgr.LineSize);
            foreach (var wave in pass.waveID.Select(waves.Get).OfType<WaveItem>())
            {
                foreach (int kind in wave.enemyID.Where(kind => introductions.GetValueOrDefault(kind) > won))
                {
                    report.Add(wave.Source, $"wave {wave.id} brings monster {kind} right after normal pass {won}, but pass {introductions[kind]} "
                        + "introduces it: choose one that the player knows");
                }
            }
        }
    }
}
