/*
 * Tests each activity's Time as a list of start and end dates, and its QuestType against the types
 * that occur in the table Quest.
 */
namespace Grimlet.Tools;

/// <summary>Each timed activity has pairs of dates in order, and quests of the types that it lists.</summary>
public sealed class ActivityRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var questTypes = tables.Get<Quest>().items.Select(quest => quest.type).ToHashSet();
        foreach (var activity in tables.Get<Activity>().items)
        {
            // All is true for an empty list, hence the separate test of the length.
            if (activity.Time.Length == 0 || !activity.Time.Chunk(2).All(IsWindow))
                report.Add(activity.Source, "write Time as pairs of a start and a later end date; ForceClose 0 closes an activity");
            foreach (int type in activity.QuestType.Except(questTypes))
                report.Add(activity.Source, $"no quest has type {type}: add one, or take the type out of QuestType");
        }
    }

    /// <summary>
    /// An odd number of dates leaves a last chunk of one, which the length test rejects before
    /// dates[1] is read.
    /// </summary>
    private static bool IsWindow(string[] dates) =>
        dates.Length == 2 && DateTime.TryParse(dates[0], out var start) && DateTime.TryParse(dates[1], out var end) && start < end;
}
