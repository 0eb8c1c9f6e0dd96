namespace Grimlet.Engine;

/// <summary>
/// Sets a model up as part of the map: drawn in chunks that are skipped out of view, with its colliders, contact shadows and glows
/// and, for a whole map, its light and the invisible walls at its bounds.
/// </summary>
public sealed class Scenery : Component
{
    private const string PartsName = "SceneryParts";
    private const float BoundsThickness = 4;

    /// <summary>Shots pass over whatever is lower than this.</summary>
    private const float WallHeight = 1.8f;

    /// <summary>Shots also pass posts and trunks thinner than this.</summary>
    private const float PostRadius = 0.4f;

    /// <summary>The map or prop.</summary>
    [NodeKey("scenery")]
    public Model? Model { get; set; }

    protected override void OnCreate()
    {
        // A clone arrives with a copy of the original's parts, but without their meshes.
        Node.Find(PartsName)?.DestroyNow();
        if (Model == null)
            return;

        var parts = new Node(PartsName, Node) { Layer = Node.Layer };
        foreach (var chunk in Model.Chunks)
        {
            var node = new Node("Chunk", parts) { Layer = Node.Layer };
            node.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.IsScenery) = (chunk.Mesh, true));
            node.Add<SceneryShading>(shading => shading.Chunk = chunk);
        }

        foreach (var solid in Model.Solids.Select(solid => Deepened(solid, Model)).Concat(BoundsOf(Model)))
            AddCollider(solid, parts);
        if (Model.Mood is { } mood && Node.Get<Sunlight>() == null)
            parts.Add<Sunlight>(sun => sun.Mood = mood);
    }

    private static IEnumerable<ModelSolid> BoundsOf(Model model)
    {
        if (model.PlayArea / 2 is not { } half)
            yield break;

        var outer = half + new Vector2(BoundsThickness);
        foreach (int side in new[] { -1, 1 })
        {
            yield return Between(new Vector2(half.X * side, -outer.Y), new Vector2(outer.X * side, outer.Y));
            yield return Between(new Vector2(-outer.X, half.Y * side), new Vector2(outer.X, outer.Y * side));
        }

        static ModelSolid Between(Vector2 a, Vector2 b) => ModelSolid.Polygon([a, new(b.X, a.Y), b, new(a.X, b.Y)]);
    }

    /// <summary>
    /// What stands on the bounds reaches as far out as they do. Whoever is thrown deep into a thin wall comes out on its nearer side, and
    /// that has to be the inner one.
    /// </summary>
    private static ModelSolid Deepened(ModelSolid solid, Model model)
    {
        if (solid.IsCircle || model.PlayArea / 2 is not { } half || !Array.Exists(solid.Corners, IsInside))
            return solid;

        var corners = Array.ConvertAll(solid.Corners, corner => new Vector2(Outward(corner.X, half.X), Outward(corner.Y, half.Y)));
        return ModelSolid.Polygon(corners) with { Height = solid.Height };

        bool IsInside(Vector2 corner) => MathF.Abs(corner.X) <= half.X && MathF.Abs(corner.Y) <= half.Y;
        static float Outward(float place, float bound) =>
            MathF.Abs(place) > bound ? place + MathF.CopySign(BoundsThickness, place) : place;
    }

    private void AddCollider(ModelSolid solid, Node parent)
    {
        var node = new Node("Solid", parent) { LocalPosition = solid.Center.WithZ() };
        var layers = World.Content.Catalog<Layers>();
        if (layers.File["scenery"] is { } settings)
        {
            node.Layer = layers.Read(settings.Require(solid.Height < WallHeight || solid.Radius is > 0 and < PostRadius ? "low" : "tall"));
            node.Tag = settings.Require("tag").AsText();
        }

        if (solid.IsCircle)
            node.Add<CircleCollider>(circle => circle.Radius = solid.Radius);
        else
            node.Add<PolygonCollider>(polygon => polygon.Points = Array.ConvertAll(solid.Corners, corner => corner - solid.Center));
    }
}
