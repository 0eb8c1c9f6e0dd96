/*
 * Checks the camp guide's steps, then the camp's tasks, and last that each special achievement has
 * its task and its chain. The two FaultOf overloads judge one row each and return a message or
 * null, and Check adds the message to the report under the row's source. A row with several faults
 * shows only the first, so the next may appear once that one is mended.
 */
using static Grimlet.Game.FilterTypeConstVal;

namespace Grimlet.Tools;

/// <summary>
/// The camp guide's steps and the tasks hold what their scripts expect; one wrong row would stall the guide without a word.
/// </summary>
public sealed class CampGuideRule : ICheckRule
{
    private const int ScriptedSteps = 15;
    private const int BoyReturnsStep = 6;
    /// <summary>
    /// Dividing a task's id by this gives its kind: 305 / 100 is 3, so task 305 belongs to the
    /// chain of type 3.
    /// </summary>
    private const int TaskIdsPerChain = 100;

    private static readonly int[] s_stepsWithTwoDialogues = [1, 2, 3, 4, 6, 7];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var steps = tables.Get<CampStep>().items;
        // Steps are numbered from 0, so the step with the id CookStep exists only if there is at
        // least one row more than that number. The upper limit itself is allowed: 15 rows pass and
        // 16 do not.
        if (steps.Length is <= CampNpcBehaviorMgr.CookStep or > ScriptedSteps)
            report.Add("content/tables/CampStep", $"the guide has from {CampNpcBehaviorMgr.CookStep + 1} to {ScriptedSteps} steps");

        foreach (var (position, step) in steps.Index())
        {
            if (FaultOf(step, position) is { } fault)
                report.Add(step.Source, fault);
        }

        foreach (var task in tables.Get<CampTasks>().items)
        {
            if (FaultOf(task, tables) is { } fault)
                report.Add(task.Source, fault);
        }

        foreach (int id in Enum.GetValues<SpecialAchievement>().Cast<int>())
        {
            int kind = id / TaskIdsPerChain;
            // A missing task yields null, which differs from any kind, so one test covers both a
            // missing task and one of the wrong kind.
            if (tables.Get<CampTasks>().Get(id)?.kind != kind || !tables.Get<CampAchievement>().items.Any(chain => chain.type == kind))
                report.Add("content/tables/CampTasks", $"task {id} must exist, of kind {kind}, with a CampAchievement row of that type");
        }
    }

    /// <summary>
    /// The first arm that matches wins. The numbering comes first because later arms pick their
    /// steps by id, and past it the id equals the row's position.
    /// </summary>
    private static string? FaultOf(CampStepItem step, int position) => step switch
    {
        _ when step.id != position => $"number the steps from 0 without gaps: this one is {position}",
        { condition: [] } => "the step needs a condition",
        { dialogue.Length: not 2 } when s_stepsWithTwoDialogues.Contains(step.id) => "this step's script plays two dialogues",
        { id: BoyReturnsStep, brageId: < 1 } => "this step goes on only when its badge's window closes: give it a badge",
        { id: CampNpcBehaviorMgr.RichGuidStep, nextTaskId: < 1 } => "the first tasks are drawn only if this step has a next task",
        _ => null,
    };

    private static string? FaultOf(CampTasksItem task, TableCatalog tables)
    {
        bool isAchievement = tables.Get<CampAchievement>().items.Any(chain => chain.type == task.kind);
        // True for each task in the same hundred as the slider's, not for the slider's alone.
        bool builds = task.id / TaskIdsPerChain == (int)SpecialAchievement.ACHIEVEMENT_SLIDER / TaskIdsPerChain;
        // The order matters here too. The first arm turns away conditions without exactly three
        // parts, so the next can take the second part as the item's id. An achievement without any
        // end dialogue gets the general message; the arm for buildings then catches any other
        // count than two.
        return task switch
        {
            { taskCondition.Length: not 3 } => "write the condition as type, parameter and target",
            { taskCondition: [GET_ITEM or CUR_ITEM_NUM, var item, _] }
                when tables.Get<Item>().Get((int)item) is null => $"the condition names {item}, which is no item",
            { taskCondition: [not (GET_ITEM or GET_ITEM_BY_TYPE or KILL_ZOMBIE), ..] }
                when !isAchievement => "a survivor's task counts items gained or kills: use condition type 5, 14 or 15",
            { reward: [] } => "the task needs a reward",
            { endDialogue: [] } when isAchievement => "an achievement step needs an end dialogue",
            { endDialogue.Length: not 2 } when builds => "a building needs two end dialogues: before and after it goes up",
            _ when tables.Get<Tips>().Get(task.title) is { } title && TipsInCodeRule.ValuesTaken(title) > 0 =>
                "the task popup shows the title as it stands: remove its placeholder",
            _ => null,
        };
    }
}
