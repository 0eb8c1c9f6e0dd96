namespace Grimlet.Engine;

/// <summary>Shows the world along its node's +z axis. The node's scale plays no part.</summary>
public sealed class Camera : Component
{
    private const int AllLayers = -1;

    private ContentNode? _layers;
    private Frustum _frustum;

    /// <summary>The most recently enabled main camera, or none.</summary>
    public static Camera? Main => World.Current.Get<RenderSystem>().MainCamera;

    /// <summary>Whether this can be <see cref="Main"/>; switch it off for the UI's camera.</summary>
    [Tunable] public bool IsMain { get; set; } = true;

    /// <summary>Degrees from the bottom of a 16:9 picture to its top. A higher one sees as much from side to side, and more up and down.</summary>
    [Tunable] public float FieldOfView { get; set; } = 33;

    /// <summary>Draws without perspective.</summary>
    [Tunable] public bool Orthographic { get; set; }

    /// <summary>Half the height, in world units, that an orthographic camera sees on a 16:9 picture.</summary>
    [Tunable] public float HalfHeight { get; set; } = 5;

    /// <summary>The least depth that is drawn.</summary>
    [Tunable] public float Near { get; set; } = 1;

    /// <summary>The greatest depth that is drawn.</summary>
    [Tunable] public float Far { get; set; } = 200;

    /// <summary>Cameras with a higher order draw over those with a lower one.</summary>
    [Tunable] public int Order { get; set; }

    /// <summary>
    /// The colour behind everything. Without one, a main camera shows the mood's haze and another keeps the picture so far.
    /// </summary>
    [Tunable] public Color Background { get; set; }

    /// <summary>The layers that it sees, one bit each.</summary>
    [Tunable] public int Mask { get; set; } = AllLayers;

    /// <summary>From the world to clip space.</summary>
    public Matrix4x4 ViewProjection => View * Projection;

    /// <summary>How far ahead the middle of the picture meets the ground.</summary>
    public float GroundDistance => Node.AxisZ.Z > 0.05f ? MathF.Abs(Node.Position.Z) / Node.AxisZ.Z : Far;

    /// <summary>The <see cref="Mask"/> as a list of layer names.</summary>
    [Tunable]
    private ContentNode? Layers
    {
        get => _layers;
        set
        {
            _layers = value;
            Mask = value is null ? Mask : World.Content.Catalog<Layers>().ReadMask(value);
        }
    }

    private Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Node.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Node.Rotation));

    private Matrix4x4 Projection
    {
        get
        {
            float depth = Far - Near;
            float scale = 1 / HalfHeightAt(1);
            var (x, y) = (scale / ((float)Screen.Width / Screen.LeastHeight), scale / ((float)Screen.Height / Screen.LeastHeight));
            return Orthographic
                ? new Matrix4x4(x, 0, 0, 0, 0, y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1)
                : new Matrix4x4(x, 0, 0, 0, 0, y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>
    /// Places the camera <paramref name="distance"/> from a point, looking at it <paramref name="pitch"/> degrees down (90 is from
    /// straight above). With no <paramref name="yaw"/> it looks towards +y.
    /// </summary>
    public void LookAt(Vector3 target, float distance, float pitch, float yaw = 0)
    {
        Node.Rotation = Maths.AboutZ(yaw) * Maths.Euler(pitch - 90, 0, 0);
        Node.Position = target - Node.AxisZ * distance;
    }

    /// <summary>A world point in screen units, with its depth in front of the camera as z.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var seen = Vector3.Transform(world, View);
        return (Screen.Size / 2 + seen.XY() * (Screen.LeastHeight / 2f / HalfHeightAt(seen.Z))).WithZ(seen.Z);
    }

    /// <summary>The world point that shows at x, y in screen units and lies at depth z.</summary>
    public Vector3 ScreenToWorld(Vector3 screen)
    {
        var seen = (screen.XY() - Screen.Size / 2) * (HalfHeightAt(screen.Z) / (Screen.LeastHeight / 2f));
        return Node.Position + Vector3.Transform(seen.WithZ(screen.Z), Node.Rotation);
    }

    public Ray ScreenRay(Vector2 screen)
    {
        var origin = ScreenToWorld(screen.WithZ(Near));
        return new Ray(origin, Vector3.Normalize(ScreenToWorld(screen.WithZ(Far)) - origin));
    }

    /// <summary>Takes up its present view, by which <see cref="Sees"/> goes until the next call.</summary>
    internal void TakeView() => _frustum = new Frustum(ViewProjection);

    internal bool Sees(int layer, in Bounds bounds) => (Mask & 1 << layer) != 0 && _frustum.Touches(bounds);

    protected override void OnEnable() => World.Get<RenderSystem>().Cameras.Add(this);

    protected override void OnDisable() => World.Get<RenderSystem>().Cameras.Remove(this);

    private float HalfHeightAt(float depth) =>
        Orthographic ? HalfHeight : MathF.Tan(FieldOfView / 2 * Maths.ToRadians) * (depth == 0 ? 1e-4f : depth);
}
