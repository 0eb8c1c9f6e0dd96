/*
 * Compares the camp's tables and general settings with each other and reports rows that do not
 * line up. Check runs four independent groups of tests, for survivors, buffs, camp levels and
 * workers, and then looks for a CampResDrop_params row for each player level in Hero_data. The
 * groups share only the tables and the report, so their order affects nothing but the order of the
 * findings.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Tools;

/// <summary>The camp's survivors, buffs and settings fit the managers, which read them without a test.</summary>
public sealed class CampRule : ICheckRule
{
    private const int WorkerWeightTotal = 1000;
    private const int RepairEntries = 9;

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        CheckSurvivors(tables, report);
        CheckBuffs(tables, report);
        CheckLevels(tables.Get<GeneralConfig>(), report);
        CheckWorkers(tables.Get<GeneralConfig>(), report);
        foreach (var level in tables.Get<Hero_data>().items.Where(level => tables.Get<CampResDrop_params>().Get(level.level) is null))
            report.Add(level.Source, $"player level {level.level} has no row in the table CampResDrop_params");
    }

    private static void CheckSurvivors(TableCatalog tables, ContentReport report)
    {
        var survivors = tables.Get<CampNpc>();
        // Survivor items and CampNpc rows are matched in both directions, the item's name against
        // the row's id, so neither side may have an entry that the other lacks.
        var items = tables.Get<Item>().items.Where(item => item.showtype == ItemTypeConstVal.NPC).ToList();
        foreach (var item in items.Where(item => survivors.Get(item.name) is null))
            report.Add(item.Source, $"the survivor {item.name} has no row in the table CampNpc");

        var drawable = tables.Get<CampTasks>().items.Where(task => task.taskWeight > 0 && task.detailWeight > 0).Select(task => task.kind);
        foreach (var survivor in survivors.items)
        {
            if (!items.Exists(item => item.name == survivor.id))
                report.Add(survivor.Source, $"no survivor item is named {survivor.id}");
            // A 0 in dispatchTasks names no task and is skipped. Except also drops repeats, so a
            // survivor gets one finding for each missing kind.
            foreach (int kind in survivor.dispatchTasks.Where(kind => kind != 0).Except(drawable))
                report.Add(survivor.Source, $"no task of kind {kind} has a taskWeight and a detailWeight to be drawn by");
        }
    }

    private static void CheckBuffs(TableCatalog tables, ContentReport report)
    {
        // The expected buffs come from the columns after the first, less those that end in _cost.
        // A new column without that ending therefore demands a new row in CampBuff.
        var columns = TableColumn.Of(typeof(CampBuff_dataItem)).Skip(1).Select(column => column.Name);
        string[] names = [.. columns.Where(name => !name.EndsWith("_cost"))];
        var buffs = tables.Get<CampBuff>().items.Select(buff => buff.id).ToList();
        // Both sides are sorted before they are compared, so a missing, unknown or repeated buff
        // fails, while the order matters only for the first row.
        if (buffs.FirstOrDefault() != NpcMgr.PopulationBuff || !buffs.Order().SequenceEqual(names.Order()))
            report.Add("content/tables/CampBuff", $"list each of {string.Join(", ", names)} once, with {NpcMgr.PopulationBuff} first");

        foreach (var (index, level) in tables.Get<CampBuff_data>().items.Index())
        {
            if (level.level != index + 1)
                report.Add(level.Source, "number the levels from 1 without gaps");
            foreach (var column in TableColumn.Of(level.GetType()).Where(column => column.Read(level) is float[] { Length: 0 }))
                report.Add(level.Source, $"{column.Name} needs a value");
        }
    }

    private static void CheckLevels(GeneralConfig settings, ContentReport report)
    {
        // CAMP_MAX_NUM holds two numbers for each level, so 10 entries mean 5 levels. The other
        // settings are measured against this count.
        int levels = settings[CAMP_MAX_NUM].contents.Length / 2;
        foreach (var row in new[] { CAMP_MAX_NUM, CAMP_MAX_SHOW_NUM, CAMP_MAX_TASK_NUM }.Select(key => settings[key]))
        {
            if (row.IntPairs().Length != levels || row.IntPairs().Any(bounds => bounds.Id >= bounds.Value))
                report.Add(row.Source, $"give a lower and a higher bound for each of the {levels} camp levels");
        }

        foreach (var row in new[] { CAMP_LEVELS, CAMP_LEVEL_NAME, CAMP_LEVEL_NAME_COLOR }.Select(key => settings[key]))
        {
            if (row.contents.Length != levels)
                report.Add(row.Source, $"give an entry for each of the {levels} camp levels");
        }

        foreach (string key in Enumerable.Range(1, levels).Select(level => $"{CAMP_REPAIRLEVEL}{level}"))
        {
            // A missing setting gives null, which fails the pattern just as a wrong length does.
            // It has no row to point at, so the finding goes to CAMP_MAX_NUM, whose length decides
            // how many of these keys are needed.
            if (settings.Get(key)?.Ints() is not { Length: RepairEntries } price || price.Any(number => number < 1))
                report.Add(settings[CAMP_MAX_NUM].Source, $"the setting {key} needs three times an item, a count and a price above 0");
        }
    }

    private static void CheckWorkers(GeneralConfig settings, ContentReport report)
    {
        var weights = settings[CAMP_WORKER_REWARD_WEIGHT];
        if (weights.Ints().Sum() != WorkerWeightTotal)
            report.Add(weights.Source, $"the weights must sum to {WorkerWeightTotal}");

        string[] parallel = [CAMP_WORKER_REWARD_CONTENT, CAMP_WORKER_REWARD_NUM];
        if (parallel.Any(key => settings[key].contents.Length != weights.contents.Length))
            report.Add(weights.Source, "the workers' items, amounts and weights must be as many");
    }
}
