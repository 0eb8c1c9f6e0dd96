namespace Grimlet.Engine;

/// <summary>Turns each frame's pointer into presses, taps, drags and hovers of the nodes under it.</summary>
internal sealed class PointerRouter(UiSystem ui)
{
    private const float DoubleClickSeconds = 0.3f;
    private const float DoubleClickReach = 24f;

    private List<Node> _hovered = [];
    private List<Node> _wasHovered = [];
    private Node? _over;
    private Node? _pressHit;
    private Node? _pressed;
    private Node? _dragged;
    private Vector2 _pressPosition;

    /// <summary>What took the last press, if anything did, and how long ago.</summary>
    private Node? _taker;
    private float _sincePress = DoubleClickSeconds;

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
    /// The second half of a double click is meant for what took the first, and for nothing that the first has opened or uncovered.
    /// </summary>
    public bool IsStray(Vector2 press, Node? hit) => _sincePress < DoubleClickSeconds
        && Vector2.Distance(press, _pressPosition) < DoubleClickReach && PressTarget(hit) != _taker;

    public void Update()
    {
        _sincePress += Time.UnscaledDelta;

        // A popup can open under a finger that keeps still.
        bool moved = Input.PointerDelta != Vector2.Zero;
        if (!moved && !Input.PointerPressed && !Input.PointerReleased && Input.Wheel == 0 && _pressed is null)
            return;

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
        if (IsStray(Input.PointerPosition, _over))
        {
            ui.World.Get<InputState>().DropPress();
            return;
        }

        _pressPosition = Input.PointerPosition;
        _sincePress = 0f;
        _pressHit = _over;
        _dragged = null;
        _pressed = _taker = PressTarget(_over);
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
