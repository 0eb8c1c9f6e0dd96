/*
 * Checks passes against the templates and waves they name. CheckOwners and CheckOpenings first
 * compare passes with one another; then each pass is taken alone, its level and spawn set are
 * merged into one list of nodes, and Faults, the test for bosses and CheckSpawnWarnings work on
 * that list and on the pass's waves. Numbers reads the fields of components that these comparisons
 * need. A pass whose level or spawn set is not usable is left out of the later steps, as there are
 * no nodes to compare.
 */
namespace Grimlet.Tools;

/// <summary>Every pass has a place, a level and waves that fit one another, so that it can be finished.</summary>
public sealed class LevelRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var templates = content.Catalog<TemplateCatalog>();
        var usable = templates.Usable.ToDictionary(template => template.Path, StringComparer.OrdinalIgnoreCase);
        var waves = tables.Get<Game.Data.Wave>();
        CheckOwners(tables.Get<Pass>().items, report);
        CheckOpenings(tables.Get<Pass>().items, usable, report);
        foreach (var pass in tables.Get<Pass>().items)
        {
            // The four templates a pass needs: its level, its scene, and the scene's spawn points
            // and border.
            string[] needed =
                [pass.collider, World.ScenePrefix + pass.scene, FightScene.SpawnSetPath(pass.scene), FightScene.BorderPath(pass.scene)];
            foreach (string path in needed.Where(path => !templates.Definitions.Contains(path)))
                report.Add(pass.Source, $"there is no template '{path}'");
            // A template that is defined but not usable ends the checks of this pass without a
            // message from here.
            if (!usable.TryGetValue(pass.collider, out var level)
                || !usable.TryGetValue(FightScene.SpawnSetPath(pass.scene), out var spawns))
            {
                continue;
            }

            // A wave may spawn at a point of the scene or of the level, so both are searched
            // together.
            var nodes = level.Design.SelfAndDescendants().Concat(spawns.Design.SelfAndDescendants()).ToList();
            // OfType drops the nulls of ids that have no row, so the steps below see only waves
            // that exist.
            var comingWaves = pass.waveID.Select(waves.Get).OfType<WaveItem>().ToArray();
            foreach (string fault in Faults(pass, comingWaves, nodes))
                report.Add(pass.Source, fault);

            var kinds = tables.Get<Game.Data.Monster>();
            // A single boss is fine; the sum counts monsters, so one kind with a count of 2 is
            // reported too.
            foreach (var wave in comingWaves.Where(wave => wave.enemyNum.Sum() > 1 && IsOfBosses(wave, kinds)))
                report.Add(wave.Source, $"the bosses of wave {wave.id} would come out of each other or repeat their entrance: give each a wave of its own");

            // On a road the hero sees them come from afar.
            if (pass.passType != PassTypeConstVal.Vehicle && !nodes.Exists(node => node.Get(typeof(TowerMode)) is not null))
                CheckSpawnWarnings(comingWaves, kinds, report);
        }
    }

    /// <summary>Only the daily challenges share their waves, and the endless stages.</summary>
    private static void CheckOwners(PassItem[] passes, ContentReport report)
    {
        // Maps a wave to the first pass that lists it. A pass that lists the same wave twice is
        // reported as well, against itself.
        var owners = new Dictionary<int, int>();
        foreach (var pass in passes.Where(pass => pass.passType is not (PassTypeConstVal.Challenge or PassTypeConstVal.EvilDominate)))
        {
            foreach (int wave in pass.waveID.Where(wave => !owners.TryAdd(wave, pass.id)))
                report.Add(pass.Source, $"wave {wave} is in the waveID of pass {owners[wave]}: give {pass.id} waves of its own");
        }
    }

    /// <summary>A chapter comes back to its places, but never to the same view: each of its levels starts at, or turns to, a side of its own.</summary>
    private static void CheckOpenings(PassItem[] passes, Dictionary<string, Template> levels, ContentReport report)
    {
        var seen = new Dictionary<(int, string, Vector3, int), int>();
        foreach (var pass in passes.Where(pass => pass.passType is PassTypeConstVal.Normal or PassTypeConstVal.Branch or PassTypeConstVal.Hard))
        {
            if (!levels.TryGetValue(pass.collider, out var level))
                continue;

            // A level without a BornPos node counts as starting at the origin, so two such levels
            // can clash.
            var start = level.Design.SelfAndDescendants().FirstOrDefault(node => node.Name == "BornPos")?.Position ?? Vector3.Zero;
            // Two passes clash only if chapter, scene, start and turn are all equal; changing any
            // one of them is enough.
            var view = (pass.sceneID, pass.scene, start, PlacementRule.TurnOf(level));
            if (!seen.TryAdd(view, pass.id))
                report.Add(pass.Source, $"{pass.collider} opens on the same view as pass {seen[view]}: give it another 'turn' or 'start'");
        }
    }

    /// <summary>The hero may stand at, or run into, any spot in view where a wave comes. Only a boss has an entrance of its own.</summary>
    private static void CheckSpawnWarnings(WaveItem[] waves, Game.Data.Monster kinds, ContentReport report)
    {
        // Only the first spawn node decides. A wave without nodes is treated like one that spawns
        // out of the camera's view, and needs no warning.
        foreach (var wave in waves.Where(wave => wave.InCamDelay < 1 && wave.nodeID.FirstOrDefault(Wave.OutCamera) != Wave.OutCamera))
        {
            if (!IsOfBosses(wave, kinds))
                report.Add(wave.Source, $"wave {wave.id} could appear on top of the hero: set InCamDelay to 1, so that rings warn of it");
        }
    }

    /// <summary>
    /// A kind without a row is not a boss, so one unknown id makes the whole wave an ordinary one.
    /// </summary>
    private static bool IsOfBosses(WaveItem wave, Game.Data.Monster kinds) =>
        wave.enemyID.All(kind => kinds.Get(kind)?.type == (int)Monster.MonsterType.Boss);

    private static IEnumerable<string> Faults(PassItem pass, WaveItem[] waves, List<NodeDesign> nodes)
    {
        // Objectives and trigger zones are what a wave's trigger may refer to; CanStart gets both
        // lists below.
        int[] objectives = [.. Numbers<BaseTaskMode>(nodes, "Index")];
        int[] zones = [.. Numbers<TriggerEvent>(nodes, "TriggerId")];
        if (objectives.Length == 0 || objectives.Distinct().Count() < objectives.Length)
            yield return $"{pass.collider} needs objectives, each with an index of its own";

        // An objective that waits for a wave the pass does not bring could not be fulfilled.
        // Except also removes repeats, so each missing id is reported once.
        foreach (int id in Numbers<ClearWavesMode>(nodes, "Waves").Except(pass.waveID))
            yield return $"{pass.collider} waits for wave {id}, which is not in waveID";
        foreach (int kind in Numbers<KillAppointMonsterMode>(nodes, "MonsterIds")
            .Concat(Numbers<KillForPropMode>(nodes, "AppointMonsterId")))
        {
            if (!waves.Any(wave => wave.enemyID.Contains(kind)))
                yield return $"{pass.collider} hunts monster {kind}, which no wave brings";
        }

        // Each hunting node is judged alone, since its count belongs to its own kinds and not to
        // those of another hunt.
        foreach (var hunt in nodes.Where(node => node.Get(typeof(KillAppointMonsterMode)) is not null))
        {
            int[] kinds = [.. Numbers<KillAppointMonsterMode>([hunt], "MonsterIds")];
            // With kinds 1 and 2 in the counts 3 and 4, a hunt for kind 2 finds 4, so wanting 5 is
            // a fault. With kinds 1, 2 and 3 but the single count 5, all 5 might be of kind 2, and
            // the hunt passes.
            int coming = waves.Sum(wave => CountOf(kinds, wave));
            foreach (int wanted in Numbers<KillAppointMonsterMode>([hunt], "KillCount").Where(wanted => wanted > coming))
                yield return $"{pass.collider} hunts {wanted} of monster {string.Join('|', kinds)}, but its waves bring {coming}";
        }

        foreach (var wave in waves)
        {
            if (wave.enemyNum.Sum() == 0)
                yield return $"wave {wave.id} has no monsters: write their numbers into enemyNum";
            // The wave ids of a ZhiBaMode are added to those of the pass, so a wave may also wait
            // for the end of one of these.
            if (!CanStart(wave, [.. pass.waveID, .. Numbers<ZhiBaMode>(nodes, "WaveIds")], objectives, zones))
                yield return $"nothing in this pass fires the trigger of wave {wave.id}";
            // Waves born around the main role need no named node. For the others only the first
            // unknown name is reported.
            if (Wave.BornNodeTypeOf(wave) != BornNodeType.MainRole
                && wave.nodeID.Except(nodes.Select(node => node.Name)).FirstOrDefault() is { } name)
            {
                yield return $"wave {wave.id} spawns at '{name}', which neither {pass.scene} nor the level has";
            }
        }
    }

    /// <summary>
    /// A trigger needs a kind and an argument, so a shorter trigMode cannot start. Time and active
    /// props need no partner in the level; the rest must name a wave, zone or objective that the
    /// pass has. A wave cannot wait for its own end, and a kind not listed here counts as never
    /// fired.
    /// </summary>
    private static bool CanStart(WaveItem wave, int[] waveIds, int[] objectives, int[] zones) =>
        wave.trigMode is [var kind, var argument, ..] && (TriggerType)kind switch
        {
            TriggerType.TriggerByTime or TriggerType.TriggerByActiveProps => true,
            TriggerType.TriggerByWaveEnd => argument != wave.id && waveIds.Contains(argument),
            TriggerType.TriggerByCollider => zones.Contains(argument),
            TriggerType.TriggerByTaskModeBegin or TriggerType.TriggerByTaskModeEnd or TriggerType.TriggerByTaskModeCountDown =>
                objectives.Contains(argument),
            _ => false,
        };

    /// <summary>How many of these kinds a wave brings at most: with fewer counts than kinds, the kinds are drawn.</summary>
    private static int CountOf(int[] kinds, WaveItem wave) => wave.enemyNum.Length < wave.enemyID.Length
        ? wave.enemyID.Intersect(kinds).Any() ? wave.enemyNum.Sum() : 0
        : wave.enemyID.Zip(wave.enemyNum).Where(group => kinds.Contains(group.First)).Sum(group => group.Second);

    /// <summary>The number, or list of numbers, that each component of a class has in a field.</summary>
    private static IEnumerable<int> Numbers<T>(List<NodeDesign> nodes, string field) =>
        nodes.Select(node => node.Get(typeof(T))?[field]).OfType<ContentNode>()
            .SelectMany(value => value.IsList ? value.Items : [value]).Select(value => value.AsInt());
}
