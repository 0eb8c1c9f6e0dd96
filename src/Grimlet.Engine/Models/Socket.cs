namespace Grimlet.Engine;

/// <summary>Makes its node ride on a socket or bone of the nearest model above it: a gun in a hand, a hit box on a claw.</summary>
public sealed class Socket : Component
{
    private ModelRenderer? _renderer;

    /// <summary>The socket or bone of the model.</summary>
    [NodeKey("socket")]
    public string Name { get; set; } = "";

    /// <summary>Whether the node turns with the bone; otherwise it only moves with it.</summary>
    [Tunable]
    public bool Turns { get; set; } = true;

    internal void Follow()
    {
        if (_renderer?.Model is not { } model || !model.TryGetSocket(Name, out var socket))
            return;

        var bones = _renderer.Bones.Span;
        var bone = bones.IsEmpty ? Matrix4x4.Identity : bones[socket.Bone];
        var position = Vector3.Transform(socket.Position, bone);
        var rotation = Turns && Matrix4x4.Decompose(bone, out _, out var turn, out _) ? turn * socket.Rotation : (Quaternion?)null;
        if (Node.Parent == _renderer.Node)
        {
            Node.LocalPosition = position;
            Node.LocalRotation = rotation ?? Node.LocalRotation;
            return;
        }

        Node.Position = _renderer.Node.ToWorldPoint(position);
        if (rotation is { } local)
            Node.Rotation = _renderer.Node.Rotation * local;
    }

    protected override void OnEnable()
    {
        _renderer = Node.Parent?.GetInParents<ModelRenderer>();
        if (_renderer == null || _renderer.Model?.TryGetSocket(Name, out _) == false)
            Log.Error($"{Node.Path} has no model above it with a socket or bone '{Name}'.");

        _renderer?.Attach(this);
        Follow();
    }

    protected override void OnDisable() => _renderer?.Detach(this);
}
