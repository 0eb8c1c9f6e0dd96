/*
 * Sets up a map and a grid of monsters placed through the camera, so that they spread over the
 * view. Frame advances the world and shows it, while Snapshot draws it into a list for another
 * renderer. OpenFire adds particle effects, which Frame keeps playing from then on.
 */
using Grimlet.Desktop;

namespace Grimlet.Tools;

/// <summary>A street full of running monsters with their shadows, as the fight camera sees it.</summary>
internal sealed class EngineDrawLoad
{
    public const int Monsters = 150;

    private const int Columns = 10;
    private const float ShotHeight = -1;

    private static readonly string[] s_kinds = ["shambler", "runner", "shambler_cone", "spitter", "shambler", "brute", "runner"];
    private static readonly (string Effect, int Count)[] s_battle = [("tracer", 40), ("spark", 12), ("death", 8), ("explosion", 3), ("fire", 4), ("muzzle", 2)];

    /// <summary>
    /// Field initializers run before the constructor's body, so the stage has been made when
    /// World.Current is first read there.
    /// </summary>
    private readonly Camera _camera = Gallery.NewStage("city_street");
    private readonly List<Renderer> _monsters = [];
    private readonly List<Particles> _effects = [];

    public EngineDrawLoad(GameWindow window)
    {
        Time.TargetRate = 30;
        Host = new GameHost(World.Current, window);
        // Must come before the monsters are placed, because Ground casts its rays through the
        // camera as it stands.
        _camera.LookAt(Vector3.Zero, distance: 46, pitch: 55, yaw: 30);

        var models = World.Current.Content.Catalog<ModelCatalog>();
        new Node("Map").Add<Scenery>(scenery => scenery.Model = models.Find("map_street"));
        for (var i = 0; i < Monsters; i++)
        {
            // The middle of a cell in a grid of 10 columns and 15 rows, in fractions of the view.
            // Monster 23 is in column 3 and row 2, so x is 0.35 and y is 2.5 * 10 / 150, about
            // 0.17.
            var place = new Vector2((i % Columns + 0.5f) / Columns, (i / Columns + 0.5f) * Columns / Monsters);
            var node = new Node("Monster") { Position = Ground(place), Angle = Rng.Range(0, 360) };
            _monsters.Add(node.Add<ModelRenderer>(renderer => renderer.Model = models.Find(s_kinds[i % s_kinds.Length])));
            node.Add<BlobShadow>();
            node.Add<Animator>(animator => animator.Baked = true).Play("run", 0, Rng.Range(0f, 1f));
        }
    }

    public GameHost Host { get; }

    public int MonstersInView => _monsters.Count(monster => monster.IsVisible);

    public int Effects => _effects.Count;

    public void Frame()
    {
        // Restarts effects that have ended, so that the load does not thin out while it is timed.
        foreach (var effect in _effects)
        {
            if (!effect.IsPlaying)
                effect.Play();
        }

        World.Current.Step();
        Host.Show();
    }

    /// <summary>What the camera draws at the moment.</summary>
    public CameraPass Snapshot()
    {
        var list = new DrawList();
        // Taking a snapshot also moves the scene on by one step.
        World.Current.Step();
        World.Current.Get<RenderSystem>().Draw(list);
        return list.Passes[0];
    }

    /// <summary>Adds the effects of a busy moment in a fight.</summary>
    public void OpenFire()
    {
        var catalog = World.Current.Content.Catalog<EffectCatalog>();
        // One entry for each effect: 40 + 12 + 8 + 3 + 4 + 2 makes 69. A further call adds as many
        // again.
        foreach (var name in s_battle.SelectMany(kind => Enumerable.Repeat(kind.Effect, kind.Count)))
        {
            var place = Ground(new Vector2(Rng.Range(0.1f, 0.9f), Rng.Range(0.1f, 0.9f)));
            var node = new Node(name) { Position = place.WithZ(name is "tracer" or "spark" or "muzzle" ? ShotHeight : 0), Angle = Rng.Range(0, 360) };
            var effect = node.Add<Particles>(particles => particles.Effect = catalog.Find(name));
            // Random starting times keep effects of one kind from ending and restarting together.
            effect.Time = Rng.Range(0, effect.Duration);
            _effects.Add(effect);
        }
    }

    /// <summary>
    /// Takes fractions of the screen, not pixels. If the ray finds no ground, the result is the
    /// origin.
    /// </summary>
    private Vector3 Ground(Vector2 viewport) => _camera.ScreenRay(viewport * Screen.Size).OnGround() ?? default;
}
