namespace Grimlet.Engine;

/// <summary>Where a world quad takes its turn.</summary>
public enum DrawLayer
{
    /// <summary>Over the scenery and under figures.</summary>
    Ground,

    /// <summary>Hidden by meshes in front of it.</summary>
    Air,

    /// <summary>Over everything in the world.</summary>
    Overlay,
}

/// <summary>
/// What a renderer draws into: a camera's pass or the UI. "Target space" is the world for one and screen units for the other.
/// </summary>
public sealed class DrawContext
{
    private CameraPass? _pass;
    private UiStream? _ui;
    private Matrix4x4 _worldToScreen;

    public bool IsUi => _pass is null;

    /// <summary>The picture's right, in target space.</summary>
    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    public Vector3 Forward { get; private set; }

    /// <summary>The opacity that the UI hands down; 1 in the world.</summary>
    public float Alpha { get; private set; }

    /// <summary>From a node's space to target space.</summary>
    public Matrix4x4 MatrixOf(Node node) => FromWorld(node.ToWorld);

    public Vector3 FromWorld(Vector3 point) => IsUi ? Vector3.Transform(point, _worldToScreen) : point;

    public Matrix4x4 FromWorld(in Matrix4x4 pose) => IsUi ? pose * _worldToScreen : pose;

    /// <summary>The x and y axes, in target space and scaled as <paramref name="matrix"/> scales, of a flat picture.</summary>
    /// <param name="degrees">A further turn within the picture's own plane.</param>
    /// <param name="motion">The way it moves in the matrix's space, for <see cref="Facing.Motion"/>.</param>
    public (Vector3 Right, Vector3 Up) Orient(Facing facing, in Matrix4x4 matrix, float degrees, Vector3 motion = default)
    {
        Vector3 x = matrix.X.AsVector3(), y = matrix.Y.AsVector3();
        float scale = y.Length();
        var (right, up) = facing switch
        {
            Facing.Flat or Facing.Outward => (x, y),
            Facing.Axis => (x, Across(x) * scale),
            Facing.Upright when !IsUi => (Right * scale, Maths.Up * scale),
            Facing.Motion when Across(Vector3.TransformNormal(motion, matrix)) is var across =>
                (Vector3.Cross(across, Forward) * scale, across * scale),
            _ => (Right * scale, Up * scale),
        };
        if (degrees == 0)
            return (right, up);

        var turn = Maths.Direction(degrees);
        return (right * turn.X + up * turn.Y, up * turn.X - right * turn.Y);
    }

    /// <summary>The unit vector that lies square to a direction as the picture shows it, to its left.</summary>
    public Vector3 Across(Vector3 direction) => Vector3.Cross(Forward, direction).Normalized();

    /// <summary>A colour with the handed-down opacity applied.</summary>
    public Color Faded(Color color) => color.WithAlpha(color.A * Alpha);

    public QuadStream Quads(DrawLayer layer) => _pass is null ? _ui! : layer switch
    {
        DrawLayer.Ground => _pass.Ground,
        DrawLayer.Air => _pass.Air,
        _ => _pass.Overlay,
    };

    public void AddMesh(in MeshDraw draw)
    {
        if (_pass is null)
            _ui!.AddMesh(draw);
        else
            _pass.Meshes.Add(draw);
    }

    internal void Begin(CameraPass pass) => (_pass, Right, Up, Forward, Alpha) = (pass, pass.Right, pass.Up, pass.Forward, 1);

    internal void Begin(UiStream ui, in Matrix4x4 worldToScreen, float alpha)
    {
        (_pass, _ui, _worldToScreen, Alpha) = (null, ui, worldToScreen, alpha);
        (Right, Up, Forward) = (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
    }
}
