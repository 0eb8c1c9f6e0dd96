namespace Grimlet.Engine;

public sealed partial class Node
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _toWorld;
    private Quaternion _worldRotation;
    private bool _poseStale = true;

    // The children whose world pose has been worked out since this node last moved, chained. A move need not visit the others.
    private Node? _firstFollower;
    private Node? _nextFollower;
    private bool _followsParent;

    public Vector3 LocalPosition
    {
        get
        {
            Rect?.Settle();
            return _localPosition;
        }
        set
        {
            Rect?.OnNodeMoved(value.XY());
            MoveTo(value);
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            MarkPoseStale();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            MarkPoseStale();
        }
    }

    /// <summary>The local rotation in degrees: about z, then x, then y.</summary>
    public Vector3 LocalEuler
    {
        get => _localRotation.ToEuler();
        set => LocalRotation = Maths.Euler(value);
    }

    /// <summary>The local turn about z, from 0 to 360. Setting it drops any tilt.</summary>
    public float LocalAngle
    {
        get => LocalEuler.Z;
        set => LocalRotation = Maths.AboutZ(value);
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent?.ToLocalPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            RefreshPose();
            return _worldRotation;
        }
        set => LocalRotation = Parent is null ? value : Quaternion.Normalize(Quaternion.Conjugate(Parent.Rotation) * value);
    }

    /// <summary>The world rotation in degrees.</summary>
    public Vector3 Euler
    {
        get => Rotation.ToEuler();
        set => Rotation = Maths.Euler(value);
    }

    /// <summary>The world turn about z, from 0 to 360. Setting it drops any tilt.</summary>
    public float Angle
    {
        get => Euler.Z;
        set => Rotation = Maths.AboutZ(value);
    }

    /// <summary>The product of the local scales from the root down; exact unless a stretched parent has a turned child.</summary>
    public Vector3 Scale
    {
        get => Parent is null ? _localScale : _localScale * Parent.Scale;
        set
        {
            var outer = Parent?.Scale ?? Vector3.One;
            LocalScale = outer.X * outer.Y * outer.Z == 0f ? value : value / outer;
        }
    }

    /// <summary>Local +x in the world: the way a projectile flies.</summary>
    public Vector3 AxisX => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Local +y in the world: the way a figure faces.</summary>
    public Vector3 AxisY => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Local +z in the world: the way a camera looks.</summary>
    public Vector3 AxisZ => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From local to world space, for row vectors.</summary>
    public ref readonly Matrix4x4 ToWorld
    {
        get
        {
            Rect?.Settle();
            RefreshPose();
            return ref _toWorld;
        }
    }

    /// <summary>Counts up each time the world pose is worked out anew, for those who keep something that depends on it.</summary>
    internal int PoseVersion { get; private set; }

    /// <summary>From local space to the parent's.</summary>
    internal Matrix4x4 ToParent
    {
        get
        {
            var matrix = Matrix4x4.CreateFromQuaternion(_localRotation);
            if (_localScale != Vector3.One)
                matrix = Matrix4x4.CreateScale(_localScale) * matrix;
            matrix.Translation = _localPosition;
            return matrix;
        }
    }

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    /// <summary>A world point in local space; the origin where this node is scaled to nothing.</summary>
    public Vector3 ToLocalPoint(Vector3 world)
    {
        var turnAndScale = ToWorld with { Translation = default };
        var offset = world - _toWorld.Translation;
        if (turnAndScale.IsIdentity)
            return offset;
        return Matrix4x4.Invert(turnAndScale, out var inverse) ? Vector3.TransformNormal(offset, inverse) : default;
    }

    /// <summary>Turns about the node's own axes.</summary>
    public void Rotate(Vector3 degrees) => LocalRotation = Quaternion.Normalize(_localRotation * Maths.Euler(degrees));

    /// <summary>Moves the node for its <see cref="Rect"/>, which therefore need not be told.</summary>
    internal void PlaceByLayout(Vector2 position) => MoveTo(position.WithZ(_localPosition.Z));

    private void MoveTo(Vector3 position)
    {
        if (_localPosition == position)
            return;
        _localPosition = position;
        MarkPoseStale();
    }

    private void RefreshPose()
    {
        if (!_poseStale)
            return;

        _poseStale = false;
        PoseVersion++;
        _toWorld = ToParent;
        _worldRotation = _localRotation;
        if (Parent is null)
            return;

        _toWorld *= Parent.ToWorld;
        _worldRotation = Parent._worldRotation * _localRotation;
        if (!_followsParent)
            (_followsParent, _nextFollower, Parent._firstFollower) = (true, Parent._firstFollower, this);
    }

    private void StopFollowingParent()
    {
        if (!_followsParent)
            return;

        ref var link = ref Parent!._firstFollower;
        while (link != this)
            link = ref link!._nextFollower;
        link = _nextFollower;
        (_followsParent, _nextFollower) = (false, null);
    }

    private void MarkPoseStale()
    {
        // Below a stale node everything is stale already.
        if (_poseStale)
            return;

        _poseStale = true;
        var child = _firstFollower;
        _firstFollower = null;
        while (child is not null)
        {
            var next = child._nextFollower;
            (child._followsParent, child._nextFollower) = (false, null);
            child.MarkPoseStale();
            child = next;
        }

        foreach (var component in _poseListeners)
            component.Call(Hook.PoseChanged);
    }
}
