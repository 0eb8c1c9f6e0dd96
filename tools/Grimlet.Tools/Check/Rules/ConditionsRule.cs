namespace Grimlet.Tools;

/// <summary>Every condition in a table can be evaluated, and a pass that it waits for can be won.</summary>
public sealed class ConditionsRule : ICheckRule
{
    private static readonly (Type Table, string Column, bool IsOptional)[] s_conditions =
    [
        (typeof(Item), "opencondition", false),
        (typeof(Quest), "condition", false),
        (typeof(MainUIIcon), "condition", false),
        (typeof(NewbieGuide), "condition", true),
        (typeof(CampStep), "condition", false),
        (typeof(CampTasks), "startCondition", true),
        (typeof(CampTasks), "taskCondition", false),
    ];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        foreach (var (table, column, isOptional) in s_conditions)
        {
            // Of the items, only weapons are unlocked.
            foreach (var row in tables.Get(table).Records.Where(row => row is not ItemItem item || ItemTypeConstVal.isWeapon(item.showtype)))
            {
                float[] condition = row.Column<float[]>(column)!;
                if (condition.Length == 0 ? !isOptional : !FilterFactory.GetInstance().Serves(condition[0]))
                    report.Add(row.Source, $"{column} starts with one of the types of FilterTypeConstVal");
                else if (condition is [var type] && !IsComplete(type))
                    report.Add(row.Source, $"{column} lacks what it waits for: write that after the type");
                else if (PassBehind(condition) is { } pass && tables.Get<Pass>().Get(pass) is null)
                    report.Add(row.Source, $"{column} would never be met, since there is no pass {pass}");
            }
        }
    }

    /// <summary>Whether a type says all by itself.</summary>
    private static bool IsComplete(float type) => type
        is FilterTypeConstVal.NONE or FilterTypeConstVal.FIRST_PURCHASE or FilterTypeConstVal.PURCHASE or FilterTypeConstVal.CAMP;

    /// <summary>The pass that has to exist: for one of the normal line its successor, since the current pass never moves beyond the last.</summary>
    private static int? PassBehind(float[] condition) => condition switch
    {
        [FilterTypeConstVal.PASS_ID, var serial, ..] => PassTypeConstVal.Normal * PassMgr.LineSize + (int)serial + 1,
        [FilterTypeConstVal.FINISH_BRANCH_PASS_ID, var serial, ..] => PassTypeConstVal.Branch * PassMgr.LineSize + (int)serial,
        _ => null,
    };
}
