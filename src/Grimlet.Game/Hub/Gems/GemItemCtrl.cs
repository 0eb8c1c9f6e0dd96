/*
 * Sorts one finger's work on a gem cell into tap, hold and drag. A press resets the flags and the
 * timer, OnUpdate counts the hold, and a drag or a completed hold sets a flag that keeps the later
 * tap from counting. The bag does the actual work; this widget passes on the gem id or the two
 * cells.
 */
namespace Grimlet.Game;

/// <summary>What the finger does to a slot of the gem bag: a tap picks its gem, a hold explains it, a drag carries it off.</summary>
public sealed class GemItemCtrl : Widget, IPressHandler, ITapHandler, IDraggable, IDropTarget
{
    private const float HoldSeconds = 0.2f;

    [Bind(".")] private GemBagUI_MatItemUI m_Cell = null!;

    private bool m_Down, m_Drag, m_HasRespondPress;
    private float m_CurTime;

    float IDraggable.DragThreshold => 10f;

    private bool HasGem => m_Cell.GetItemId() > 0;

    void IPressHandler.OnPointerDown(in PointerEvent pointer)
    {
        // An empty slot never counts as held down, so OnUpdate asks for no explanation there.
        m_Down = HasGem;
        // The flags are cleared here and not on release, so that OnTap can still see what the
        // press had turned into.
        m_Drag = m_HasRespondPress = false;
        m_CurTime = 0f;
    }

    void IPressHandler.OnPointerUp(in PointerEvent pointer) => m_Down = false;

    void ITapHandler.OnTap(in PointerEvent pointer)
    {
        if (HasGem && !m_Drag && !m_HasRespondPress)
            m_Cell.Bag.GemClickCallBack(m_Cell.GetItemId());
    }

    bool IDraggable.WantsDrag(in PointerEvent pointer) => HasGem;

    void IDraggable.OnDragStart(in PointerEvent pointer)
    {
        // Also stops the hold timer, so no bubble opens in the middle of a drag.
        m_Drag = true;
        m_Cell.ShowGhost(true);
        m_Cell.Bag.Carried.Init(m_Cell.GetItemId());
    }

    void IDraggable.OnDrag(in PointerEvent pointer)
    {
        var carried = m_Cell.Bag.Carried.Node;
        // The pointer is in screen coordinates, while the carried gem is placed relative to its
        // parent.
        carried.LocalPosition = World.Get<UiSystem>().ScreenToLocal(carried.Parent!, pointer.Position).WithZ();
    }

    void IDraggable.OnDragEnd(in PointerEvent pointer)
    {
        m_Cell.ShowGhost(false);
        m_Cell.Bag.Carried.Node.Active = false;
    }

    void IDropTarget.OnDrop(in PointerEvent pointer)
    {
        // Runs on the cell that receives the drop; the dragged node supplies the start cell, and
        // anything without one is ignored.
        if (pointer.Dragged?.Get<GemBagUI_MatItemUI>() is { } start)
            m_Cell.Bag.FuseGem(start, m_Cell);
    }

    protected override void OnUpdate()
    {
        if (!m_Down || m_Drag || m_HasRespondPress)
            return;

        m_CurTime += Time.Delta;
        // The limit must be exceeded: with frames of 0.1 seconds the third one triggers it. The
        // flag then blocks further calls until the next press.
        m_HasRespondPress = m_CurTime > HoldSeconds;
        if (m_HasRespondPress)
            m_Cell.Bag.GemPressCallBack(m_Cell.GetItemId(), Node.Position);
    }
}
