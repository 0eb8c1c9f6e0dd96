/*
 * Pictures each map from the fight camera at its middle and towards a corner, then as a plan from
 * above. Show places the scenery, measures its triangles and only then adds the hero, dog and
 * monsters, so the figures do not count towards the printed cost. All models are found in the
 * catalogue by name. A map must have a play area, since the corner, the plan and the measuring
 * points are derived from it.
 */
namespace Grimlet.Tools;

/// <summary>Every map through the fight camera, with a skirmish in its middle for scale, and as a plan from above.</summary>
public sealed class MapsSection : IGallerySection
{
    private const float HeroScale = 1.4f;
    private const int MonsterCount = 18;

    /// <summary>
    /// The list is repeated for as many monsters as are placed, so a name that comes more often is
    /// more common: 18 monsters include eight shamblers and two brutes.
    /// </summary>
    private static readonly string[] s_monsters = ["shambler", "runner", "shambler", "shambler_cone", "spitter", "shambler", "brute"];

    public string Name => "maps";

    public IEnumerable<string> Items(ContentLibrary content)
    {
        var definitions = content.Catalog<ModelCatalog>().Definitions;
        return definitions.Names.Where(name => IsMap(definitions, name));
    }

    public void Show(string item, Gallery gallery)
    {
        var camera = Gallery.NewStage();
        var map = Find(item);
        new Node("Map").Add<Scenery>(scenery => scenery.Model = map);
        // The scenery needs a step of the world before it can be measured.
        World.Current.Step();
        Console.WriteLine($"{item}: {TrianglesInView(camera, map):0} triangles in view");
        AddSkirmish();
        World.Current.Run(0.3f);

        var area = map.PlayArea!.Value;
        AimAt(camera, Vector2.Zero);
        gallery.Shoot(item);
        AimAt(camera, area * 0.36f);
        gallery.Shoot(item + " corner");

        (camera.Orthographic, camera.HalfHeight) = (true, (MathF.Max(area.X, area.Y) / 2 + 6) * Screen.Height / Screen.Width);
        // Half the width of the plan is half the longer side plus 6, so an area 80 by 60 is shown
        // 92 wide, with a margin at each side.
        camera.LookAt(Vector3.Zero, 46, 89);
        gallery.Capture(Gallery.Square).SavePng(gallery.FileFor(item + " plan", ".png"));
    }

    private static bool IsMap(DefinitionIndex definitions, string name)
    {
        var seen = new HashSet<ContentNode>();
        // Bounds may be inherited, so the chain of bases is followed until one has them. The set
        // of visited nodes ends the walk if the bases form a circle.
        for (var model = definitions.Find(name); model != null && seen.Add(model); model = definitions.Find(model["base"]?.AsText() ?? ""))
        {
            if (model["bounds"] != null)
                return true;
        }

        return false;
    }

    /// <summary>What the map costs to draw: the mean over its middle and eight spots around that.</summary>
    private static double TrianglesInView(Camera camera, Model map)
    {
        var frame = new DrawList();
        return Enumerable.Range(0, 9).Average(spot =>
        {
            // The nine spots form a grid of three by three, a quarter of the play area apart: 80
            // by 60 gives x of -20, 0 and 20 and y of -15, 0 and 15.
            AimAt(camera, new Vector2(spot % 3 - 1, spot / 3 - 1) * map.PlayArea!.Value / 4);
            World.Current.Get<RenderSystem>().Draw(frame);
            // Only the first pass is counted, and its sum is taken before the same list is drawn
            // into again.
            return frame.Passes[0].Meshes.Sum(draw => draw.Mesh.TriangleCount);
        });
    }

    private static void AimAt(Camera camera, Vector2 spot) => camera.LookAt(spot.WithZ(), 46, 55, -30);

    private static Model Find(string name) => World.Current.Content.Catalog<ModelCatalog>().Find(name)!;

    private static void AddSkirmish()
    {
        AddFigure("hero_armed", Vector2.Zero, 200, "idle").LocalScale = new Vector3(HeroScale);
        AddFigure("dog", new Vector2(-1.4f, -2.4f), 212, "idle");
        for (int i = 0; i < MonsterCount; i++)
        {
            float angle = 360f * i / MonsterCount;
            // Monsters stand 20 degrees apart at a random distance from 4 to 11. The spot may lie
            // inside a building, so the nearest walkable one is used instead.
            var wanted = Vector3.Transform(-Vector3.UnitY, Maths.AboutZ(angle)).AsVector2() * Rng.Range(4f, 11f);
            var place = World.Current.Get<NavigationSystem>().NearestWalkable(wanted);
            AddFigure(s_monsters[i % s_monsters.Length], place, angle, "run");
        }
    }

    private static Node AddFigure(string model, Vector2 place, float angle, string state)
    {
        var node = new Node(model) { Position = place.WithZ(), Angle = angle };
        node.Add<ModelRenderer>(renderer => renderer.Model = Find(model));
        node.Add<BlobShadow>();
        // A random start in the clip keeps the figures from all moving in step.
        node.Add<Animator>().Play(state, normalizedTime: Rng.Range(0f, 1f));
        return node;
    }
}
