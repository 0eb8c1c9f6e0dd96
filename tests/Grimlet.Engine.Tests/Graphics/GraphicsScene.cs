/*
 * Gives graphics tests a world, a camera and two small effects with easily calculated motion. A
 * derived test starts an effect with Play, steps the World and reads what Draw collects. Each test
 * gets its own world, while the content library is static and shared.
 */
namespace Grimlet.Engine.Tests;

/// <summary>A world without a window, seen by a camera that looks straight down on 10 by 5.625 units around the origin.</summary>
public abstract class GraphicsScene : IDisposable
{
    private const string Effects = """
        test_burst:
          layers:
            - { sprite: Fx/dot, count: 3, heading: 0, speed: 2, life: 1 }
        test_stream:
          layers:
            - { sprite: Fx/dot, rate: 10, life: 0.45, trails: true, color: main*0.5 }
        """;

    private static readonly ContentLibrary s_content = ContentLibrary.Shipped.With(("effects/test.yaml", Effects));

    protected GraphicsScene()
    {
        Camera = new Node("Camera").Add<Camera>(camera => camera.Orthographic = true);
        Camera.LookAt(Vector3.Zero, distance: 20, pitch: 90);
    }

    /// <summary>
    /// The initialiser runs before the constructor's body, so the world exists by the time the
    /// camera's node is made.
    /// </summary>
    protected World World { get; } = new(new WorldOptions { Content = s_content });

    protected Camera Camera { get; }

    public void Dispose() => World.Dispose();

    /// <summary>
    /// Each call fills a new list, and this camera's pass is the first in it. Nothing is stepped,
    /// so drawing twice shows the same moment.
    /// </summary>
    protected CameraPass Draw()
    {
        var list = new DrawList();
        World.Get<RenderSystem>().Draw(list);
        return list.Passes[0];
    }

    protected Particles Play(string effect) =>
        new Node(effect).Add<Particles>(particles => particles.Effect = World.Content.Catalog<EffectCatalog>().Find(effect));
}
