/*
 * Tests the root node of each usable template: one with a CampScene must have spawn areas that
 * overlap its activities, and one with an NpcBehavior must have pastime lists of equal length.
 * Both tests run inside report.Try and signal a fault by throwing a ContentException, so each
 * stops at the first fault it meets in a template.
 */
namespace Grimlet.Tools;

/// <summary>Survivors appear where the camp's activities can find them, and their lists of pastimes match.</summary>
public sealed class CampSceneRule : ICheckRule
{
    private static readonly string[] s_pastimeLists =
        [nameof(NpcBehavior.AnimName), nameof(NpcBehavior.AnimRate), nameof(NpcBehavior.AnimTime), nameof(NpcBehavior.AnimSpeed)];

    public void Check(ContentLibrary content, ContentReport report)
    {
        foreach (var root in content.Catalog<TemplateCatalog>().Usable.Select(template => template.Design))
        {
            if (root.Get(typeof(CampScene)) is not null)
                report.Try(() => CheckAreas(root, content));
            if (root.Get(typeof(NpcBehavior)) is { } npc)
                report.Try(() => CheckPastimes(npc, content));
        }
    }

    private static void CheckAreas(NodeDesign camp, ContentLibrary content)
    {
        foreach (var activity in camp.SelfAndDescendants().Where(node => node.Get(typeof(NPCBhvrBase)) is not null))
        {
            if (activity.Get(typeof(BoxCollider)) is not { } box)
                throw new ContentException(activity.Location, $"{activity.Name} needs a BoxCollider as its area");

            var centre = activity.Position.XY() + (box[nameof(BoxCollider.Offset)]?.As<Vector2>(content) ?? default);
            var size = box[nameof(BoxCollider.Size)]?.As<Vector2>(content) ?? default;
            // A cooking activity must be reached from both groups, any other from Dynamic alone. A
            // group that the camp lacks counts as missed, like one without an overlapping child.
            string[] groups = activity.Get(typeof(NPCBhvrCook)) is null ? ["Dynamic"] : ["Dynamic", "CookBornNode"];
            if (groups.FirstOrDefault(group => camp.Search(group)?.Children.Any(Overlaps) != true) is { } missed)
                throw new ContentException(activity.Location, $"no spawn area under {missed} overlaps the area of {activity.Name}");

            // The areas overlap if their centres are closer than half the summed sizes on both
            // axes. With widths 2 and 4 the limit is 3, so at a distance of exactly 3 they only
            // touch, which is not enough.
            bool Overlaps(NodeDesign area) => Vector2.LessThanAll(Vector2.Abs(area.Position.XY() - centre), (area.Scale.XY() + size) / 2);
        }
    }

    private static void CheckPastimes(ComponentDesign npc, ContentLibrary content)
    {
        // A missing list counts as length 0. Lengths 3, 3, 3, 3 shrink to the single value 3 and
        // pass; 3, 3, 2, 3 leave two values and fail, and four empty lists leave a single 0 and
        // fail.
        if (s_pastimeLists.Select(list => npc[list]?.As<string[]>(content).Length ?? 0).Distinct().ToList() is not [> 0])
            throw new ContentException(npc.Location, $"give {string.Join(", ", s_pastimeLists)} the same length, of at least one");
    }
}
