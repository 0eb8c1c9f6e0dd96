namespace Grimlet.Engine;

/// <summary>Shows a model at its node, in the pose that an <see cref="Animator"/> or a horde's own clock gives it.</summary>
public class ModelRenderer : MeshRenderer
{
    /// <summary>The local rotation that stands a model up on a canvas, facing the viewer: [90, 180, 0] in a template.</summary>
    public static readonly Quaternion Upright = Maths.Euler(new Vector3(90, 180, 0));

    private const float SwingMargin = 0.4f;

    private Socket[] _sockets = [];
    private ReadOnlyMemory<Matrix4x4> _bones;

    /// <summary>The model shown.</summary>
    [NodeKey("model")]
    public Model? Model
    {
        get;
        set
        {
            field = value;
            Mesh = value?.Mesh;
            _bones = default;
        }
    }

    /// <summary>Limbs swing beyond the rest pose, so a rigged model claims some room around it.</summary>
    public override Bounds LocalBounds => Model?.Rig == null ? base.LocalBounds : base.LocalBounds.Grown(SwingMargin);

    /// <summary>Supplies the pose on demand, so that a figure nobody sees costs next to nothing.</summary>
    internal Animator? Animator { get; set; }

    /// <summary>For each bone, the matrix from its rest pose to its present one; empty in the rest pose.</summary>
    public ReadOnlyMemory<Matrix4x4> Bones => Animator?.PoseFor(this) ?? _bones;

    /// <summary>Shows a baked frame of one of the model's clips, for code that keeps the time itself instead of an animator.</summary>
    public void ShowFrame(RigClip clip, int frame)
    {
        _bones = clip.BakedFrame(frame);
        MoveSockets();
    }

    internal void Attach(Socket socket) => _sockets = [.. _sockets, socket];

    internal void Detach(Socket socket) => _sockets = Array.FindAll(_sockets, other => other != socket);

    internal void MoveSockets()
    {
        foreach (var socket in _sockets)
            socket.Follow();
    }

    protected override ReadOnlyMemory<Matrix4x4> Pose() => Bones;
}
