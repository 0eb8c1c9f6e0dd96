namespace Grimlet.Engine;

/// <summary>Where a canvas is.</summary>
public enum CanvasSpace
{
    /// <summary>It covers the screen, and stands in front of its camera so that widgets have world positions.</summary>
    Screen,

    /// <summary>It stays where its node is in the scene and faces the viewer, as a bar over a monster does.</summary>
    World,
}

/// <summary>
/// The root of widgets that are drawn together. Canvases are drawn by <see cref="SortingOrder"/>; one below another canvas
/// is laid out with its parent but takes its own turn.
/// </summary>
public sealed class Canvas : Widget, IUiSurface
{
    /// <summary>The height of a 16:9 screen canvas in world units.</summary>
    public const float WorldHeight = 10;

    private const float DistanceFromCamera = 10;

    private Camera? _camera;
    private bool _standing;

    /// <summary>Higher orders are drawn over lower ones, and are touched first.</summary>
    [Tunable]
    public int SortingOrder { get; set; }

    /// <summary>Whether, below another canvas, it is drawn by its own order rather than in its place among its siblings.</summary>
    [Tunable]
    public bool OverrideSorting { get; set; } = true;

    /// <summary>Screen or world.</summary>
    [Tunable]
    public CanvasSpace Space { get; set; }

    /// <summary>The camera that a screen canvas stands in front of, or that sees a world canvas (the main one when unset).</summary>
    public Camera? Camera
    {
        get => _camera;
        set
        {
            _camera = value;
            Stand();
        }
    }

    /// <summary>Whether no other canvas is above it.</summary>
    public bool IsRoot => Node.Parent?.GetInParents<Canvas>() is null;

    /// <summary>Puts a screen canvas in front of its camera, or around the origin while it has none.</summary>
    internal void Stand()
    {
        if (Space != CanvasSpace.Screen || !IsRoot)
        {
            SitDown();
            return;
        }

        _standing = true;
        var eye = _camera.IsAlive() ? _camera.Node : null;
        var rotation = eye?.Rotation ?? Quaternion.Identity;
        var position = eye is null ? Vector3.Zero : eye.Position + (eye.AxisZ * DistanceFromCamera);
        (Node.Position, Node.Rotation, Node.Scale) = (position, rotation, new Vector3(WorldHeight / Screen.LeastHeight));
    }

    /// <summary>From a root canvas's own space to screen units; none while a world canvas is out of sight.</summary>
    internal Matrix4x4? ToScreen()
    {
        if (Space == CanvasSpace.Screen)
            return Matrix4x4.CreateTranslation(new Vector3(Screen.Size / 2, 0));

        if ((_camera.IsAlive() ? _camera : Camera.Main) is not { } camera)
            return null;

        var origin = camera.WorldToScreen(Node.Position);
        var unitAbove = camera.WorldToScreen(Node.Position + (camera.Node.AxisY * Node.Scale.Y));
        var fromCentre = Vector2.Abs(new Vector2(origin.X, origin.Y) - (Screen.Size / 2));
        return origin.Z > 0 && fromCentre.X < Screen.Width && fromCentre.Y < Screen.Height
            ? Matrix4x4.CreateScale(MathF.Abs(unitAbove.Y - origin.Y)) * Matrix4x4.CreateTranslation(origin.X, origin.Y, 0)
            : null;
    }

    protected override void OnCreate()
    {
        if (Space == CanvasSpace.Screen && Rect.Width == Length.Fit && Rect.Height == Length.Fit && Node.Get<IContentSize>() is null)
            Rect.Width = Rect.Height = Length.Fill;
    }

    protected override void OnEnable()
    {
        World.Get<UiSystem>().Add(this);
        Stand();
    }

    protected override void OnDisable() => World.Get<UiSystem>().Remove(this);

    protected override void OnParentChanged() => Stand();

    /// <summary>A canvas that has been put below another is measured in that one's units from then on.</summary>
    private void SitDown()
    {
        if (_standing)
        {
            _standing = false;
            (Rect.AnchoredPosition, Node.LocalRotation, Node.LocalScale) = (Vector2.Zero, Quaternion.Identity, Vector3.One);
            Node.LocalPosition = Node.LocalPosition.WithZ(0);
        }
    }
}
