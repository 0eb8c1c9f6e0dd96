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

/// <summary>What a renderer draws into: a camera's pass or the UI. "Target space" is the world for one and screen units for the other.</summary>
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
    public Matrix4x4 MatrixOf(Node node) => IsUi ? node.ToWorld * _worldToScreen : node.ToWorld;

    public Vector3 FromWorld(Vector3 point) => IsUi ? Vector3.Transform(point, _worldToScreen) : point;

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
