/*
 * Plays each effect alone on a small stage and saves four frames of it as a strip. Show has Place
 * build the node, either from a template or around a bare recipe, then judges from its particle
 * layers whether it belongs to the UI and whether it should fly. Those two answers decide the
 * scale, backdrop, camera and movement. The world is stepped by hand between captures, so the
 * frames follow the effect's own length.
 */
namespace Grimlet.Tools;

/// <summary>
/// Every particle recipe, and every template of an effect, at four moments of its play beside a post as tall as a person.
/// </summary>
internal sealed class EffectsSection : IGallerySection
{
    private const float CanvasUnitsToAMetre = 100;
    private const float FlightSpeed = 9;

    /// <summary>
    /// Shares of the effect's length and not seconds: one that lasts 2 seconds is captured at 0.2,
    /// 0.5, 0.9 and 1.5.
    /// </summary>
    private static readonly float[] s_moments = [0.1f, 0.25f, 0.45f, 0.75f];
    private static readonly ScreenRect s_area = new(Screen.Size / 2 - new Vector2(270), Screen.Size / 2 + new Vector2(270));

    public string Name => "effects";

    public IEnumerable<string> Items(ContentLibrary content) => content.Catalog<EffectCatalog>().Definitions.Names.Concat(
        content.Catalog<TemplateCatalog>().Definitions.Names.Where(name =>
            IsEffect(name) && !content.Catalog<TemplateCatalog>().IsAbstract(name)));

    public void Show(string item, Gallery gallery)
    {
        var camera = Gallery.NewStage("city_street");
        var world = World.Current;
        var node = Place(item, world);
        // Particles without an effect are dropped here, which is what lets the lines below read
        // Effect without a check.
        var effects = node.GetAllInChildren<Particles>().Where(particles => particles.Effect is not null).ToArray();
        var layers = effects.SelectMany(particles => particles.Effect!.Layers).ToArray();
        // UI effects are measured in canvas units, so their particles are far larger than any in
        // the world: a layer 0.5 high at size 40 comes to 20 and counts as one.
        bool isForCanvas = effects.Any(particles => particles.Effect!.Layers.Any(layer => layer.Size.Y * particles.Size > 15));
        bool flies = !isForCanvas
            && (layers.Any(layer => layer is { Trails: true, Box.X: < 2, Rate: > 20 }) || node.GetInChildren<Trail>() is not null);
        // An endless effect is followed for two of its durations, and a template with no particles
        // for one second.
        float seconds = effects.Select(particles => particles.Duration * (particles.Effect!.IsEndless ? 2 : 1)).DefaultIfEmpty(1).Max();

        Dress(node, camera, isForCanvas);
        var frames = new List<Bitmap>();
        foreach (float moment in s_moments)
        {
            // An effect may remove itself before the last moment. The stepping then stops, but a
            // frame is still taken, so every strip has four.
            while (Time.Elapsed < moment * seconds && node.IsAlive())
            {
                // A trail shows only behind something that moves, so such effects are carried
                // along X a little at each step.
                node.Position += flies ? Vector3.UnitX * (FlightSpeed / Time.TargetRate) : default;
                world.Step();
            }

            // The camera follows a flying effect and otherwise looks at the origin, also once the
            // node is gone and has no position to read.
            camera.LookAt((flies && node.IsAlive() ? node.Position : default) + Maths.Up * 0.8f, 46, isForCanvas ? 90 : 55);
            frames.Add(gallery.Capture(s_area));
        }

        gallery.Save(item, ContactSheet.Strip(frames));
    }

    private static bool IsEffect(string template) =>
        template.StartsWith("Prefabs/Effect/", StringComparison.OrdinalIgnoreCase)
            || template.StartsWith("Fx/", StringComparison.OrdinalIgnoreCase);

    /// <summary>Only what is seen is kept: the scripts of an effect's template need a running game.</summary>
    private static Node Place(string item, World world)
    {
        // Templates are looked up first, so a name found in both catalogues is shown as the
        // template.
        if (world.FindTemplate(item) is not { } template)
            return new Node(item).Add<Particles>(particles => particles.Effect = world.Content.Catalog<EffectCatalog>().Find(item)).Node;

        return template.Instantiate(prepare: root =>
        {
            // Only components from the assembly that defines Node are kept. Inactive nodes are
            // searched too, since a script there could wake later.
            foreach (var script in root.GetAllInChildren<Component>(includeInactive: true)
                .Where(each => each.GetType().Assembly != typeof(Node).Assembly))
            {
                script.DestroyNow();
            }
        });
    }

    private static void Dress(Node effect, Camera camera, bool isForCanvas)
    {
        var theme = camera.World.Content.Theme;
        Sunlight.Current!.Mood = Mood.Plain;
        camera.Background = theme.Color(isForCanvas ? "ui_panel" : "city_street_ground");
        if (isForCanvas)
        {
            // Brings canvas units down to the size of the world, so 100 of them become one metre;
            // the post is left out, as it gives no scale for UI.
            effect.LocalScale /= CanvasUnitsToAMetre;
            return;
        }

        new Node("Post") { Position = new Vector3(-3.3f, -2, 0) }.Add<SpriteRenderer>(post =>
        {
            (post.Facing, post.Tint) = (Facing.Upright, theme.Color("ui_edge"));
            (post.Size, post.Shift) = (new Vector2(0.15f, 2.1f), new Vector2(0, 0.5f));
        });
    }
}
