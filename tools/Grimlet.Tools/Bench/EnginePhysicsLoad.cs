/*
 * Drives engine nodes with the places and velocities of PhysicsLoad, as BarePhysicsLoad does with
 * bare bodies. Step sets the velocities and trigger places first and advances the world last, so
 * that each step works on the new values.
 */
namespace Grimlet.Tools;

/// <summary>The <see cref="PhysicsLoad"/> as nodes in a world of its own, one physics step to a frame.</summary>
internal sealed class EnginePhysicsLoad
{
    private readonly World _world = new();
    private readonly Body[] _bodies;
    private readonly Body[] _triggers;
    private int _step;

    public EnginePhysicsLoad(int parked)
    {
        // Makes a frame as long as a fixed step: a step of 0.02 s would give a rate of 50. The
        // rate is global and stays set after this load.
        Time.TargetRate = (int)MathF.Round(1 / Time.FixedDelta);
        _bodies = [.. Enumerable.Range(0, PhysicsLoad.Bodies).Select(i => Add(PhysicsLoad.BodyStart(i), isTrigger: false))];
        _triggers = [.. Enumerable.Range(0, PhysicsLoad.Triggers).Select(i => Add(PhysicsLoad.TriggerPlace(i, 0), isTrigger: true))];
        // Parked bodies alternate between trigger and solid, starting with a trigger, and share
        // one spot. They are kept out of both arrays, so Step does not steer them and they add
        // only what the world spends on them by itself.
        for (int i = 0; i < parked; i++)
        {
            Add(new Vector2(1000, 0), isTrigger: i % 2 == 0);
        }
    }

    public void Step()
    {
        _step++;
        foreach (Body body in _bodies)
        {
            body.Velocity = PhysicsLoad.BodyVelocity(body.Node.Position.XY());
        }

        for (int i = 0; i < _triggers.Length; i++)
        {
            _triggers[i].Node.Position = PhysicsLoad.TriggerPlace(i, _step).WithZ();
        }

        _world.Step();
    }

    private Body Add(Vector2 place, bool isTrigger)
    {
        int layer = _world.Content.Catalog<Layers>().Numbers[isTrigger ? "MainBullet" : "Monster"];
        var node = new Node { Position = place.WithZ(), Layer = layer };
        var collider = node.Add<CircleCollider>();
        collider.IsTrigger = isTrigger;
        collider.Radius = isTrigger ? PhysicsLoad.TriggerRadius : PhysicsLoad.BodyRadius;
        return node.Add<Body>(body => body.Type = isTrigger ? BodyType.Kinematic : BodyType.Dynamic);
    }
}
