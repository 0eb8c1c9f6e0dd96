/*
 * Update turns the collider's footprint into points in the axes of the frame that carries it and
 * compares them with those of the last build. Only another frame or a changed shape leads through
 * Remove and Build to a new fixture; a mere change of layer is written to the fixture that is
 * there. The frame is the body's, or one kept here for a collider without a body.
 */
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using Vector2 = System.Numerics.Vector2;

namespace Grimlet.Engine;

/// <summary>Keeps the physics library's fixture for a solid collider, making a new one only when the shape has really changed.</summary>
internal sealed class Solid(Collider collider, PhysicsSystem system)
{
    /// <summary>A shape that differs by less than this counts as the same.</summary>
    public const float Tolerance = 0.005f;

    private const float SmallestArea = 0.0001f;

    private SolidFrame? _ownFrame;
    private SolidFrame? _frame;
    private Fixture? _fixture;
    private Vector2[] _points = [];
    private float _radius;
    private int _layer;

    /// <inheritdoc cref="SolidFrame.IsSwept"/>
    public bool IsSwept
    {
        set => _frame?.IsSwept = value;
    }

    public void Update()
    {
        var footprint = collider.Footprint;
        var frame = collider.Body?.Frame ?? PlaceOwnFrame();
        var origin = (collider.Body?.Node ?? collider.Node).Position.XY();
        // A circle is held as one point, its centre, so there is room for at least one.
        Span<Vector2> points = stackalloc Vector2[Math.Max(1, footprint.Corners.Length)];
        for (int i = 0; i < points.Length; i++)
            points[i] = frame.ToLocal((footprint.IsCircle ? footprint.Centre : footprint.Corners[i]) - origin);

        if (frame != _frame || !Matches(points, footprint.Radius))
        {
            // This has to come before the new frame is stored, since the fixture must leave the
            // frame that holds it.
            Remove();
            (_frame, _points, _radius) = (frame, points.ToArray(), footprint.Radius);
            Build(footprint);
        }

        ApplyLayer();
    }

    public void Remove()
    {
        if (_fixture is not null)
        {
            _frame!.Remove(_fixture);

            // The library's tree holds on to removed fixtures.
            _fixture.Tag = null;
        }

        _fixture = null;
        _frame = null;
    }

    private SolidFrame PlaceOwnFrame()
    {
        _ownFrame ??= new SolidFrame(system.Solver);
        _ownFrame.MoveTo(collider.Node.Position.XY(), collider.Node.ToWorld);
        return _ownFrame;
    }

    private bool Matches(ReadOnlySpan<Vector2> points, float radius)
    {
        bool same = points.Length == _points.Length && Math.Abs(radius - _radius) < Tolerance;
        // The stored points are those of the last build, so slow drift adds up: at 0.003 a call,
        // the first counts as the same and the second, at 0.006, does not.
        for (int i = 0; same && i < points.Length; i++)
            same = Vector2.DistanceSquared(points[i], _points[i]) < Tolerance * Tolerance;

        return same;
    }

    /// <summary>
    /// On an early return the frame and points are already stored, so the next Update does not try
    /// the same tiny shape again.
    /// </summary>
    private void Build(Footprint footprint)
    {
        // Something scaled down to nothing stops nothing, and the library cannot hold it.
        if ((footprint.IsCircle ? _radius * _radius : footprint.SignedArea()) < SmallestArea)
            return;

        _fixture = _frame!.Add(footprint.IsCircle
            ? new CircleShape(_radius, density: 0) { Position = _points[0].ToSolver() }
            : new PolygonShape(new Vertices(_points.Select(SolverVectors.ToSolver)), density: 0));
        _fixture.Friction = 0;
        _fixture.Tag = collider;
        // No layer has the number -1, so ApplyLayer is sure to set the filters of the new fixture.
        _layer = -1;
    }

    private void ApplyLayer()
    {
        if (_fixture is not null && _layer != collider.Node.Layer)
        {
            _layer = collider.Node.Layer;
            _fixture.CollisionCategories = (Category)(1 << _layer);
            _fixture.CollidesWith = (Category)system.Matrix.BlockedBy(_layer);
        }
    }
}
