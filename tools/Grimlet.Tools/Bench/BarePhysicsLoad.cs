/*
 * Moves the circles that PhysicsLoad describes directly in an Aether world without gravity, one
 * fixed step to a call. The constructor makes dynamic bodies and kinematic sensors, and Step
 * steers both before it advances the world. EnginePhysicsLoad plays the same script through nodes,
 * so a change to the load here must be made there too if the two are to stay comparable.
 */
using nkast.Aether.Physics2D.Dynamics;
using Solver = nkast.Aether.Physics2D.Dynamics;
using SolverVector = nkast.Aether.Physics2D.Common.Vector2;

namespace Grimlet.Tools;

/// <summary>The <see cref="PhysicsLoad"/> in the physics library alone.</summary>
internal sealed class BarePhysicsLoad
{
    private readonly Solver.World _world = new(SolverVector.Zero);
    private readonly Solver.Body[] _bodies;
    private readonly Solver.Body[] _triggers;
    private int _step;

    public BarePhysicsLoad()
    {
        _bodies = [.. Enumerable.Range(0, PhysicsLoad.Bodies).Select(i => Add(PhysicsLoad.BodyStart(i), isTrigger: false))];
        _triggers = [.. Enumerable.Range(0, PhysicsLoad.Triggers).Select(i => Add(PhysicsLoad.TriggerPlace(i, 0), isTrigger: true))];
    }

    public void Step()
    {
        _step++;
        foreach (Solver.Body body in _bodies)
        {
            body.LinearVelocity = Convert(PhysicsLoad.BodyVelocity(new Vector2(body.Position.X, body.Position.Y)));
        }

        // The constructor placed the triggers for step 0, so the first call moves them to step 1.
        for (int i = 0; i < _triggers.Length; i++)
        {
            _triggers[i].Position = Convert(PhysicsLoad.TriggerPlace(i, _step));
        }

        _world.Step(Time.FixedDelta);
    }

    private static SolverVector Convert(Vector2 vector) => new(vector.X, vector.Y);

    private Solver.Body Add(Vector2 place, bool isTrigger)
    {
        Solver.Body body = _world.CreateBody(Convert(place), 0, isTrigger ? Solver.BodyType.Kinematic : Solver.BodyType.Dynamic);
        // With no rotation and no friction, contacts push the circles apart but cannot spin them.
        body.FixedRotation = true;
        Fixture fixture = body.CreateCircle(isTrigger ? PhysicsLoad.TriggerRadius : PhysicsLoad.BodyRadius, density: 1);
        fixture.IsSensor = isTrigger;
        fixture.Friction = 0;
        return body;
    }
}
