namespace Grimlet.Engine;

/// <summary>The pointer as a handler sees it, in screen units.</summary>
/// <param name="Position">Where it is.</param>
/// <param name="PressPosition">Where it last went down.</param>
/// <param name="Delta">How far it moved in this frame.</param>
/// <param name="Over">The topmost node that stops it there.</param>
/// <param name="Dragged">The node being dragged, if one is.</param>
public readonly record struct PointerEvent(Vector2 Position, Vector2 PressPosition, Vector2 Delta, Node? Over, Node? Dragged);

/// <summary>
/// A component that takes pointer events, which makes its rectangle stop the pointer. An event goes to the nearest node, from the
/// one that was hit upwards, that has a handler for it.
/// </summary>
public interface IPointerHandler;

/// <summary>Hears the pointer go down on it, and come up anywhere.</summary>
public interface IPressHandler : IPointerHandler
{
    void OnPointerDown(in PointerEvent pointer);

    void OnPointerUp(in PointerEvent pointer);

    /// <summary>Comes in place of <see cref="OnPointerUp"/> when the press turns into a drag of something else, such as a list.</summary>
    void OnPressCancelled(in PointerEvent pointer) => OnPointerUp(pointer);
}

/// <summary>Hears a press that starts and ends on it.</summary>
public interface ITapHandler : IPointerHandler
{
    void OnTap(in PointerEvent pointer);
}

/// <summary>Hears the pointer come over it, or over anything below it, and leave.</summary>
public interface IHoverHandler : IPointerHandler
{
    void OnPointerEnter(in PointerEvent pointer);

    void OnPointerExit(in PointerEvent pointer);
}

/// <summary>Follows the pointer once it has moved a little from where it went down.</summary>
public interface IDraggable : IPointerHandler
{
    /// <summary>Screen units that a press may wander before it becomes a drag.</summary>
    float DragThreshold => 18;

    /// <summary>Declining leaves the drag to whatever is above, as a row of cards does with a drag down the page.</summary>
    bool WantsDrag(in PointerEvent pointer) => true;

    void OnDragStart(in PointerEvent pointer)
    {
    }

    void OnDrag(in PointerEvent pointer);

    void OnDragEnd(in PointerEvent pointer)
    {
    }
}

/// <summary>Hears a drag end over it.</summary>
public interface IDropTarget : IPointerHandler
{
    void OnDrop(in PointerEvent pointer);
}

/// <summary>Hears the mouse wheel turn over it.</summary>
public interface IWheelHandler : IPointerHandler
{
    /// <returns>Whether it used the turn; if not, the nodes above are asked.</returns>
    bool OnWheel(float notches);
}
