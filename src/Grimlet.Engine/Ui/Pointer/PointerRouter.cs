namespace Grimlet.Engine;

/// <summary>Turns each frame's pointer into presses, taps, drags and hovers of the nodes under it.</summary>
internal sealed class PointerRouter(UiSystem ui)
{
    /// <summary>Nobody can have meant to tap what has been there for less than this.</summary>
    private const float NoticeSeconds = 0.25f;

    /// <summary>Whoever taps on and on has to pause for this long before he can have meant to pay.</summary>
    private const float PauseSeconds = 0.7f;

    /// <summary>Taps closer together than this are on the same spot, for a finger's scatter.</summary>
    private const float SpotSize = 160f;

    /// <summary>Units a second at which a list goes too fast to be read.</summary>
    private const float GlideSpeed = 200f;

    /// <summary>How closely a quick sweep is followed, and up to how many places in a frame.</summary>
    private const float SweepStep = 40f;
    private const int MostSweepSteps = 16;

    private List<Node> _hovered = [];
    private List<Node> _wasHovered = [];
    private Node? _over;
    private Node? _pressHit;
    private Node? _pressed;
    private Node? _dragged;
    private Vector2 _pressPosition;

    /// <summary>Where the pointer last came up, and when.</summary>
    private Vector2 _spot;
    private double _releasedAt = double.NegativeInfinity;

    /// <summary>What took the last press that counted, and when it was let go.</summary>
    private Node? _taker;
    private double _takenAt = double.NegativeInfinity;

    private delegate void Delivery<in T>(T handler, in PointerEvent pointer);

    private PointerEvent Pointer => new(Input.PointerPosition, _pressPosition, Input.PointerDelta, _over, _dragged);

    public static Node? Nearest<T>(Node? node)
        where T : class
    {
        while (node is not null && Handler<T>(node) is null)
            node = node.Parent;

        return node;
    }

    /// <summary>The node that a press on <paramref name="hit"/> goes to.</summary>
    public static Node? PressTarget(Node? hit)
    {
        while (hit is not null && Handler<IPressHandler>(hit) is null && Handler<ITapHandler>(hit) is null)
            hit = hit.Parent;

        return hit;
    }

    /// <summary>
    /// A mouse stays where it clicked, and people tap on to hurry a show. So a tap is not meant for what has only just come up, nor for
    /// what the last tap has uncovered; and what is dear takes none in a run of taps on one spot. What took the last tap may otherwise
    /// have the next at once, and what is held and not tapped, such as a stick, never waits.
    /// </summary>
    public bool IsStray(Vector2 press, Node? hit)
    {
        var target = PressTarget(hit);
        var tapped = Nearest<ITapHandler>(target);
        if (target is not null && tapped is null)
            return false;

        if (IsGliding(hit))
            return true;

        double now = Time.UnscaledElapsed;
        bool sameSpot = Vector2.Distance(press, _spot) < SpotSize;
        if (sameSpot && now - _releasedAt < PauseSeconds && AsksPause(tapped))
            return true;

        return target != _taker && (now - target?.Rect?.ShownAt < NoticeSeconds || (sameSpot && now - _takenAt < NoticeSeconds));
    }

    public void Update()
    {
        // A popup can open under a finger that keeps still.
        bool moved = Input.PointerDelta != Vector2.Zero;
        if (!moved && !Input.PointerPressed && !Input.PointerReleased && Input.Wheel == 0 && _pressed is null)
            return;

        HoverOnTheWay();
        Hover(ui.HitTest(Input.PointerPosition));
        if (Input.PointerPressed)
            Press();
        else if (moved)
            Drag();

        if (Input.PointerReleased)
            Release();

        if (Input.Wheel != 0)
            Wheel();
    }

    private static T? Handler<T>(Node node)
        where T : class
    {
        for (int index = 0; node.IsAlive() && index < node.Components.Length; index++)
        {
            if (node.Components[index] is { IsRunning: true } and T handler)
                return handler;
        }

        return null;
    }

    private static bool AsksPause(Node? tapped) =>
        tapped?.GetAllInChildren<IPrice>().Exists(static price => price is { IsDear: true, IsUrgent: false }) == true;

    /// <summary>Who taps a list that glides wants to stop it, and not what runs by.</summary>
    private static bool IsGliding(Node? node)
    {
        var list = node?.GetInParents<ScrollView>();
        return list is not null && (MathF.Abs(list.Velocity) > GlideSpeed || IsGliding(list.Node.Parent));
    }

    /// <summary>A quick sweep also crosses what lies between the places where two frames find the pointer.</summary>
    private void HoverOnTheWay()
    {
        int steps = Math.Min((int)(Input.PointerDelta.Length() / SweepStep), MostSweepSteps);
        for (int left = steps; left > 0; left--)
            Hover(ui.HitTest(Input.PointerPosition - Input.PointerDelta * left / (steps + 1)));
    }

    private void Hover(Node? over)
    {
        _over = over;
        (_hovered, _wasHovered) = (_wasHovered, _hovered);
        _hovered.Clear();
        for (var node = over; node is not null; node = node.Parent)
            _hovered.Add(node);

        SendToNewcomers(_wasHovered, _hovered, static (handler, in pointer) => handler.OnPointerExit(pointer));
        SendToNewcomers(_hovered, _wasHovered, static (handler, in pointer) => handler.OnPointerEnter(pointer));
    }

    private void SendToNewcomers(List<Node> nodes, List<Node> known, Delivery<IHoverHandler> delivery)
    {
        foreach (var node in nodes)
        {
            if (!known.Contains(node))
                Send(node, delivery);
        }
    }

    private void Press()
    {
        _pressPosition = Input.PointerPosition;
        _pressHit = _over;
        _dragged = null;
        if (IsStray(_pressPosition, _over))
        {
            ui.World.Get<InputState>().DropPress();
            return;
        }

        _pressed = PressTarget(_over);
        if (_pressed is not null || _over is null)
            _taker = _pressed;

        Send<IPressHandler>(_pressed, static (handler, in pointer) => handler.OnPointerDown(pointer));
    }

    private void Drag()
    {
        if (_dragged is null && _pressHit.IsAlive())
            StartDrag();

        Send<IDraggable>(_dragged, static (handler, in pointer) => handler.OnDrag(pointer));
    }

    private void StartDrag()
    {
        _dragged = Nearest<IDraggable>(_pressHit);
        while (_dragged is not null && !MayDrag(Handler<IDraggable>(_dragged)!))
            _dragged = Nearest<IDraggable>(_dragged.Parent);

        if (_dragged is not null && _dragged != _pressed)
        {
            Send<IPressHandler>(_pressed, static (handler, in pointer) => handler.OnPressCancelled(pointer));
            _pressed = null;
        }

        Send<IDraggable>(_dragged, static (handler, in pointer) => handler.OnDragStart(pointer));
    }

    private bool MayDrag(IDraggable handler) =>
        Vector2.Distance(Input.PointerPosition, _pressPosition) >= handler.DragThreshold && handler.WantsDrag(Pointer);

    private void Release()
    {
        (_spot, _releasedAt) = (Input.PointerPosition, Time.UnscaledElapsed);
        if (_pressed is not null)
            _takenAt = _releasedAt;

        bool tapped = _dragged is null && _pressed is not null && PressTarget(_over) == _pressed;
        Send<IPressHandler>(_pressed, static (handler, in pointer) => handler.OnPointerUp(pointer));
        if (tapped)
            Send<ITapHandler>(Nearest<ITapHandler>(_pressed), static (handler, in pointer) => handler.OnTap(pointer));

        if (_dragged is not null)
        {
            Send<IDropTarget>(Nearest<IDropTarget>(DropHit()), static (handler, in pointer) => handler.OnDrop(pointer));
            Send<IDraggable>(_dragged, static (handler, in pointer) => handler.OnDragEnd(pointer));
        }

        _pressHit = _pressed = _dragged = null;
    }

    /// <summary>What is dragged is usually under the pointer itself, and is looked through.</summary>
    private Node? DropHit() => ui.HitAll(Input.PointerPosition).FirstOrDefault(hit => hit != _dragged && hit != _pressHit);

    private void Wheel()
    {
        var node = Nearest<IWheelHandler>(_over);
        while (node is not null && !Handler<IWheelHandler>(node)!.OnWheel(Input.Wheel))
            node = Nearest<IWheelHandler>(node.Parent);
    }

    private void Send<T>(Node? node, Delivery<T> delivery)
    {
        for (int index = 0; node.IsAlive() && index < node.Components.Length; index++)
        {
            if (node.Components[index] is { IsRunning: true } and T handler)
            {
                try
                {
                    delivery(handler, Pointer);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception);
                }
            }
        }
    }
}
