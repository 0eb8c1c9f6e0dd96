namespace Grimlet.Tools;

/// <summary>
/// No map has a pocket: a gap in which a body is wedged, so that the nearest open ground lies on the far side of a solid.
/// A monster that comes in there from out of sight would neither get out nor be hit. Nobody comes in from beyond the border, so what
/// leans on that does not count.
/// Nor does the hero get caught between a post and what stands beside it: a post in front of him fades, and then nothing shows why.
/// </summary>
public sealed class MapPocketRule : ICheckRule
{
    /// <summary>The radius of the common monsters and of vehicles.</summary>
    private const float BodyRadius = 0.72f;

    /// <summary>How far from solids paths begin and end.</summary>
    private const float PathClearance = 0.6f;

    /// <summary>How deep a body can be pressed into a solid and still walk on.</summary>
    private const float Squeeze = 0.15f;

    private const float HeroWidth = 1.1f;
    private const float PostRadius = 0.36f;

    /// <summary>A gap as narrow as this is seen to be shut.</summary>
    private const float ShutGap = 0.2f;

    private const float Step = 0.25f;
    private const float Reach = 3f;
    private const int Pushes = 40;

    public void Check(ContentLibrary content, ContentReport report)
    {
        var models = content.Catalog<ModelCatalog>();
        var templates = content.Catalog<TemplateCatalog>();
        var scenes = content.Catalog<TableCatalog>().Get<Pass>().items.Select(pass => World.ScenePrefix + pass.scene).ToHashSet();
        foreach (var scene in templates.Usable.Where(template => scenes.Contains(template.Path)))
        {
            if (MapOf(scene, models) is not { PlayArea: { } area } map)
                continue;

            foreach (var pocket in Pockets([.. map.Solids.Select(solid => new Block(solid))], area / 2))
                report.Add(scene.Design.Location, $"a monster can be wedged in {map} at {pocket.X:0.0},{pocket.Y:0.0}: close the gap or widen it");
            foreach (var post in Snags(map, area / 2))
                report.Add(scene.Design.Location, $"the hero is caught at a post in {map} at {post.X:0.0},{post.Y:0.0}: widen the gap beside it");
        }
    }

    /// <summary>The map that a scene shows, if any.</summary>
    public static Model? MapOf(Template scene, ModelCatalog models) =>
        scene.Design.Get(typeof(Scenery))?[nameof(Scenery.Model)] is { } name ? models.Find(name.AsText()) : null;

    private static IEnumerable<Vector2> Snags(Model map, Vector2 half) =>
        from post in map.Solids
        where post.IsCircle && post.Radius <= PostRadius && Vector2.Abs(post.Center) is var at && at.X < half.X && at.Y < half.Y
        where map.Solids.Any(other => other != post && new Block(other).From(post.Center).Distance - post.Radius is > ShutGap and < HeroWidth)
        select post.Center;

    private static List<Vector2> Pockets(Block[] blocks, Vector2 half)
    {
        var pockets = new List<Vector2>();
        for (float x = Step - half.X; x < half.X; x += Step)
        {
            for (float y = Step - half.Y; y < half.Y; y += Step)
            {
                var start = new Vector2(x, y);
                var near = Array.FindAll(blocks, block => block.IsNear(start, Reach));
                if (near.Length < 2 || Room(near, start) is <= 0f or >= BodyRadius)
                    continue;

                var end = PressedOut(near, start);
                var inside = half - Vector2.Abs(end);
                if (Math.Min(inside.X, inside.Y) > 2f * BodyRadius && Room(near, end) < BodyRadius - Squeeze && IsCutOff(near, end)
                    && !pockets.Exists(pocket => Vector2.Distance(pocket, end) < 1f))
                {
                    pockets.Add(end);
                }
            }
        }

        return pockets;
    }

    /// <summary>Where a body comes to rest that all solids around it push away.</summary>
    private static Vector2 PressedOut(Block[] near, Vector2 spot)
    {
        for (int i = 0; i < Pushes; i++)
        {
            var push = Vector2.Zero;
            foreach (var block in near)
            {
                var (distance, away) = block.From(spot);
                push += away * Math.Max(0f, BodyRadius - distance);
            }
            spot += push * 0.4f;
        }

        return spot;
    }

    private static bool IsCutOff(Block[] near, Vector2 spot)
    {
        var open = Vector2.Zero;
        float nearest = Reach;
        for (float x = -Reach; x <= Reach; x += Step)
        {
            for (float y = -Reach; y <= Reach; y += Step)
            {
                var offset = new Vector2(x, y);
                if (offset.Length() < nearest && Room(near, spot + offset) >= PathClearance)
                    (open, nearest) = (offset, offset.Length());
            }
        }

        return Enumerable.Range(0, 20).Any(i => Room(near, spot + open * (i / 20f)) <= 0f);
    }

    private static float Room(Block[] near, Vector2 spot)
    {
        float room = float.MaxValue;
        foreach (var block in near)
            room = Math.Min(room, block.From(spot).Distance);
        return room;
    }
}
