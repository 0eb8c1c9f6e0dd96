/*
 * Checks the order and the links of passes: the ids of the normal and the hard line, the settings
 * that open features after a pass, the story branches and the pools of daily challenges. CheckLine
 * and CheckGates are each used twice, with another kind of pass or another form of id. An id is
 * the kind times PassMgr.LineSize plus a serial that starts at 1.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Tools;

/// <summary>The two lines and the story branches can be walked to their ends, and their gates name passes that exist.</summary>
public sealed class PassLinesRule : ICheckRule
{
    /// <summary>
    /// These settings hold full ids, so they are looked up as they stand.
    /// </summary>
    private static readonly string[] s_gatesById =
        [SKILL_UI_OPEN_LEVEL, DAYFIGHT_OPENPASS, HARD_OPENNUM, WEAPON_CORE_OPEN_PASS, LIMIT_FIGHT_OPEN_PASS];

    /// <summary>
    /// These hold only the serial, and LineSize is added before the lookup. A key in the wrong list
    /// would be looked up under the wrong id.
    /// </summary>
    private static readonly string[] s_gatesBySerial =
    [
        WEAPON_OPEN_PASS, FIGHT_BUFF_OPEN_PASS, ForceNameAfterPass, RANK_OPEN_PASS, GAMING_SKILLOPENPASS, SKILL_DIAMOND_BTN_OPEN_PASS,
        FAST_OPEN_PASS, MONEY_BAG_OPEN_PASS,
    ];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var passes = tables.Get<Pass>();
        var settings = tables.Get<GeneralConfig>();
        if (settings[INIT_PASS_ID].Int() != PassMgr.LineSize)
            report.Add(settings[INIT_PASS_ID].Source, $"{INIT_PASS_ID} must be {PassMgr.LineSize}");

        CheckLine(PassTypeConstVal.Normal, tables, report);
        CheckLine(PassTypeConstVal.Hard, tables, report);
        CheckGates(s_gatesById.Select(key => settings[key]), 0, "a normal pass's full id", passes, report);
        CheckGates(s_gatesBySerial.Select(key => settings[key]), PassMgr.LineSize, "a normal pass's serial", passes, report);
        CheckBranches(tables.Get<PassBranch>().items, report);
        foreach (var pool in new[] { DAYFIGHT_PASS1, DAYFIGHT_PASS2, DAYFIGHT_PASS3 }.Select(key => settings[key]))
        {
            // An id without a row gives null, which is not a challenge either, so unknown ids are
            // reported too.
            if (pool.Ints().Length == 0 || pool.Ints().Any(id => passes.Get(id)?.passType != PassTypeConstVal.Challenge))
                report.Add(pool.Source, "list one or more daily challenge passes");
        }
    }

    private static void CheckLine(int kind, TableCatalog tables, ContentReport report)
    {
        var line = Array.FindAll(tables.Get<Pass>().items, pass => pass.passType == kind);
        if (line.DistinctBy(pass => pass.sceneID).Count() < 2)
            report.Add("content/tables/Pass", $"the line of kind {kind} needs two chapters or more");

        foreach ((int index, var pass) in line.Index())
        {
            // The table's order counts: the third pass of kind 2 must have the id 2 * LineSize +
            // 3.
            int expected = kind * PassMgr.LineSize + index + 1;
            if (pass.id != expected)
            {
                report.Add(pass.Source, $"a line's ids have no gaps: this one must be {expected}");
                // After one gap the later ids would be off as well, so the first report ends the
                // check of this line.
                return;
            }

            if (pass.nextID != pass.id + 1)
                report.Add(pass.Source, $"nextID must be {pass.id + 1}, also on the last pass of a line");
            if (tables.Get<Game.Scene>().Get(pass.sceneID) == null)
                report.Add(pass.Source, $"the chapter {pass.sceneID} has no row in the table Scene");
        }
    }

    private static void CheckGates(IEnumerable<GeneralConfigItem> gates, int idBase, string form, Pass passes, ContentReport report)
    {
        foreach (var gate in gates)
        {
            // A gate may hold a list or a single number; with a list, each value must lead to a
            // normal pass.
            int[] values = gate.contents.Length > 0 ? gate.Ints() : [gate.Int()];
            if (values.Any(value => passes.Get(idBase + value)?.passType != PassTypeConstVal.Normal))
                report.Add(gate.Source, $"{gate.id} must be {form}");
        }
    }

    private static void CheckBranches(PassBranchItem[] branches, ContentReport report)
    {
        // Pairs each branch with the next one, so a table with fewer than two rows has nothing to
        // compare.
        foreach ((var earlier, var later) in branches.Zip(branches.Skip(1)))
        {
            // Several branches may hang on the same main pass, so only a fall of mainPassId is a
            // fault, while passId must differ.
            if (later.passId <= earlier.passId || later.mainPassId < earlier.mainPassId)
                report.Add(later.Source, "branches are played in order: passId must rise and mainPassId must not fall");
        }
    }
}
