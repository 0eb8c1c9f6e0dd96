using Solver = nkast.Aether.Physics2D.Dynamics;
using SolverVector = nkast.Aether.Physics2D.Common.Vector2;

namespace Grimlet.Tools;

/// <summary>The physics library alone, with so many bodies as large and as fast as a shambler, pressing on the origin.</summary>
internal sealed class BarePhysicsLoad
{
    private const float Radius = 0.72f;
    private const float Speed = 3f;
    private const float GoldenAngle = 137.5f;

    private readonly Solver.World _world = new(SolverVector.Zero);
    private readonly Solver.Body[] _bodies;
    private float _secondsOwed;

    public BarePhysicsLoad(int bodies) => _bodies = [.. Enumerable.Range(0, bodies).Select(Add)];

    /// <summary>Makes as many steps as the engine does in a frame.</summary>
    public void Frame()
    {
        for (_secondsOwed += 1f / Time.TargetRate; _secondsOwed >= Time.FixedDelta; _secondsOwed -= Time.FixedDelta)
        {
            foreach (var body in _bodies)
                body.LinearVelocity = Convert(-new Vector2(body.Position.X, body.Position.Y).Normalized() * Speed);
            _world.Step(Time.FixedDelta);
        }
    }

    private static SolverVector Convert(Vector2 vector) => new(vector.X, vector.Y);

    private Solver.Body Add(int index)
    {
        var place = Maths.Direction(index * GoldenAngle) * MathF.Sqrt(index + 1) * Radius * 1.25f;
        var body = _world.CreateBody(Convert(place), 0, Solver.BodyType.Dynamic);
        body.FixedRotation = true;
        body.CreateCircle(Radius, density: 1).Friction = 0;
        return body;
    }
}
