using nkast.Aether.Physics2D.Collision.Shapes;
using Solver = nkast.Aether.Physics2D.Dynamics;

namespace Grimlet.Engine;

/// <summary>The physics library's body that carries solid colliders. It is in the library's world only while it carries any.</summary>
internal sealed class SolidFrame(Solver.World world)
{
    private Solver.Body? _body;
    private BodyType _type = BodyType.Static;
    private float _mass = 1;
    private Vector2 _placedAt;
    private Vector2 _heading = Vector2.UnitX;

    public bool HasSolids => _body is not null;

    /// <summary>Set it only while there are no solids: the next one starts from there.</summary>
    public Vector2 Position
    {
        get => _body?.Position.FromSolver() ?? _placedAt;
        set => _placedAt = value;
    }

    public Vector2 Velocity
    {
        get => _body?.LinearVelocity.FromSolver() ?? default;
        set => _body?.LinearVelocity = value.ToSolver();
    }

    /// <summary>Whether dynamic bodies look for it along their step; see <see cref="Sweeps"/>.</summary>
    public bool IsSwept
    {
        set => _body?.IgnoreCCD = !value;
    }

    private float Angle => MathF.Atan2(_heading.Y, _heading.X);

    public void Configure(BodyType type, float mass)
    {
        if (type != _type || mass != _mass)
        {
            (_type, _mass) = (type, mass);
            ApplySettings();
        }
    }

    /// <summary>Moves the frame without sweeping, and turns it as the matrix is turned.</summary>
    public void MoveTo(Vector2 position, in Matrix4x4 toWorld)
    {
        Vector2 right = new(toWorld.M11, toWorld.M12);
        var heading = right == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(right);
        if (position == Position && heading == _heading)
            return;

        (_placedAt, _heading) = (position, heading);
        var place = position.ToSolver();
        _body?.SetTransformIgnoreContacts(ref place, Angle);
    }

    /// <summary>Turns an offset in world axes into the frame's own.</summary>
    public Vector2 ToLocal(Vector2 offset) => new(Vector2.Dot(_heading, offset), Footprint.Cross(_heading, offset));

    public Solver.Fixture Add(Shape shape)
    {
        if (_body is null)
        {
            _body = world.CreateBody(_placedAt.ToSolver(), Angle);
            _body.FixedRotation = true;
            _body.SleepingAllowed = false;
            _body.IgnoreCCD = true;
        }

        var fixture = _body.CreateFixture(shape);
        ApplySettings();
        return fixture;
    }

    public void Remove(Solver.Fixture fixture)
    {
        _body!.Remove(fixture);
        ApplySettings();
        if (_body.FixtureList.Count == 0)
        {
            _placedAt = Position;
            world.Remove(_body);
            _body = null;
        }
    }

    // The library forgets the mass whenever the type or the fixtures change.
    private void ApplySettings()
    {
        _body?.BodyType = _type switch
        {
            BodyType.Dynamic => Solver.BodyType.Dynamic,
            BodyType.Kinematic => Solver.BodyType.Kinematic,
            _ => Solver.BodyType.Static,
        };
        _body?.Mass = _mass;
    }
}
