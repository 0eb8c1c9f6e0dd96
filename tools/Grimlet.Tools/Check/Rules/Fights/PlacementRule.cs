namespace Grimlet.Tools;

/// <summary>Whatever a level puts down stands clear of the scenery in the place where it is played.</summary>
public sealed class PlacementRule : ICheckRule
{
    /// <summary>The radius of an oil drum, which is about the smallest thing.</summary>
    private const float Clearance = 0.7f;

    public void Check(ContentLibrary content, ContentReport report)
    {
        var models = content.Catalog<ModelCatalog>();
        var usable = content.Catalog<TemplateCatalog>().Usable.ToDictionary(template => template.Path, StringComparer.OrdinalIgnoreCase);
        foreach (var pass in content.Catalog<TableCatalog>().Get<Pass>().items)
        {
            if (!usable.TryGetValue(pass.collider, out var level) || !usable.TryGetValue(World.ScenePrefix + pass.scene, out var scene)
                || MapPocketRule.MapOf(scene, models) is not { } map)
            {
                continue;
            }

            Block[] blocks = [.. map.Solids.Select(solid => new Block(solid))];
            foreach (var thing in level.Design.SelfAndDescendants().Where(IsThing).DistinctBy(SpotOf))
            {
                var spot = SpotOf(thing).Rotated(-TurnOf(level));
                if (Array.Exists(blocks, block => block.IsNear(spot, Clearance) && block.From(spot).Distance < Clearance))
                    report.Add(pass.Source, $"{thing.Name} of {pass.collider} stands in the scenery of {map} at {spot.X:0.#},{spot.Y:0.#}: move it");
            }
        }
    }

    /// <summary>By how many degrees a level turns its place.</summary>
    public static int TurnOf(Template level) => level.Design.Get(typeof(PlaceTurn))?[nameof(PlaceTurn.Degrees)]?.AsInt() ?? 0;

    /// <summary>Bare nodes are places where waves spawn, apart from the spots of the oil drums.</summary>
    private static bool IsThing(NodeDesign node) => node.Components.Count > 0 || node.Parent?.Get(typeof(RandomShowOil)) is not null;

    private static Vector2 SpotOf(NodeDesign node)
    {
        var spot = node.Position.XY();
        for (var parent = node.Parent; parent is not null; parent = parent.Parent)
            spot = (spot * parent.Scale.XY()).Rotated(parent.Euler.Z) + parent.Position.XY();
        return spot;
    }
}
