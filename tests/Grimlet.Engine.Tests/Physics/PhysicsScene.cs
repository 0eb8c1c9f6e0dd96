/*
 * Gives physics tests a world, helpers that place things in it and a watch on the log. Errors are
 * gathered from construction until `Dispose`, which closes the world first, so that errors from
 * closing count too, and stops listening before it asserts. A test that expects an error must
 * clear `Errors` itself.
 */
namespace Grimlet.Engine.Tests;

/// <summary>An empty world at a fight's frame rate with the shipped layers, which fails its test when an error is logged.</summary>
public abstract class PhysicsScene : IDisposable
{
    protected PhysicsScene()
    {
        Time.TargetRate = 30;
        Log.Written += OnLogged;
    }

    protected World World { get; } = new();

    protected List<string> Errors { get; } = [];

    public void Dispose()
    {
        World.Dispose();
        Log.Written -= OnLogged;
        Assert.Empty(Errors);
    }

    protected int LayerOf(string name) => World.Content.Catalog<Layers>().Numbers[name];

    /// <summary>
    /// The node is named after its layer, which is why recorded contacts read `enter Monster` or
    /// `bump StaticMap`.
    /// </summary>
    protected Node Place(string layer, float x, float y) => new(layer) { Layer = LayerOf(layer), Position = new Vector3(x, y, 0) };

    protected CircleCollider Trigger(string layer, float x, float y = 0) =>
        Place(layer, x, y).Add<CircleCollider>(it => it.IsTrigger = true);

    protected BoxCollider Wall(float x, float y, float width, float depth) =>
        Place("StaticMap", x, y).Add<BoxCollider>(it => it.Size = new Vector2(width, depth));

    protected Body Walker(float x, float y = 0, string layer = "Monster") => Place(layer, x, y).Add<CircleCollider>().Node.Add<Body>();

    private void OnLogged(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            Errors.Add(message);
    }
}
