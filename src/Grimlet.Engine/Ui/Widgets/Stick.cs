namespace Grimlet.Engine;

/// <summary>
/// An on-screen stick. Its rectangle is the touch area: the base jumps to where the pointer goes down, and the knob follows it.
/// Who steers by keys does not see it.
/// </summary>
public sealed class Stick : Widget, IPressHandler
{
    [Bind] private UiRect _base = null!;
    [Bind] private UiRect _knob = null!;

    private Vector2 _restPosition;
    private Vector2 _pressPosition;

    /// <summary>How far the knob travels, in screen units.</summary>
    [Tunable]
    public float Reach { get; set; } = 110;

    /// <summary>The share of the reach within which it reports no direction.</summary>
    [Tunable]
    public float DeadZone { get; set; } = 0.08f;

    public bool IsHeld { get; private set; }

    /// <summary>Where the pointer pushes it, up to a length of 1.</summary>
    public Vector2 Value
    {
        get
        {
            var push = IsHeld ? (Input.PointerPosition - _pressPosition) / Reach : Vector2.Zero;
            return push.Length() < DeadZone ? Vector2.Zero : push / MathF.Max(push.Length(), 1);
        }
    }

    void IPressHandler.OnPointerDown(in PointerEvent pointer)
    {
        (IsHeld, _pressPosition) = (true, pointer.Position);
        _base.Node.LocalPosition = World.Get<UiSystem>().ScreenToLocal(_base.Node.Parent!, pointer.Position).WithZ();
    }

    void IPressHandler.OnPointerUp(in PointerEvent pointer) => LetGo();

    protected override void OnCreate() => _restPosition = _base.AnchoredPosition;

    protected override void OnDisable() => LetGo();

    // The base trails a pointer that has gone beyond the reach, so that turning back needs no longer way than a turn.
    protected override void OnUpdate()
    {
        if (!IsHeld)
            return;
        var push = Input.PointerPosition - _pressPosition;
        if (push.Length() <= Reach)
            return;
        _pressPosition = Input.PointerPosition - push.Normalized() * Reach;
        _base.Node.LocalPosition = World.Get<UiSystem>().ScreenToLocal(_base.Node.Parent!, _pressPosition).WithZ();
    }

    protected override void OnLateUpdate()
    {
        if (IsHeld || Input.Direction != Vector2.Zero)
            _base.Node.Active = IsHeld;
        _knob.AnchoredPosition = Value * Reach;
    }

    private void LetGo()
    {
        IsHeld = false;
        _base.AnchoredPosition = _restPosition;
    }
}
