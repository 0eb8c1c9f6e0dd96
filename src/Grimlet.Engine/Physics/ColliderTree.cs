using nkast.Aether.Physics2D.Collision;

namespace Grimlet.Engine;

/// <summary>Every collider that is in play, found by place.</summary>
internal sealed class ColliderTree
{
    private static readonly Comparison<Collider> OldestFirst = (a, b) => a.Ticket - b.Ticket;

    private readonly DynamicTree<Collider> _tree = new();
    private readonly List<Collider> _triggers = [];
    private readonly BroadPhaseQueryCallback _collect;
    private List<Collider> _found = [];
    private int _mask;
    private int _lastTicket;

    public ColliderTree() => _collect = Collect;

    /// <summary>The triggers, in the order in which they came into play.</summary>
    public List<Collider> Triggers => _triggers;

    /// <summary>Adds the collider, or follows it to where its footprint now is.</summary>
    public void Place(Collider collider)
    {
        AABB bounds = Bounds(collider.Footprint.Min, collider.Footprint.Max);
        if (collider.InPlay)
        {
            _tree.MoveProxy(collider.Proxy, ref bounds, default);
        }
        else
        {
            collider.Ticket = ++_lastTicket;
            collider.Proxy = _tree.AddProxy(ref bounds);
            _tree.SetUserData(collider.Proxy, collider);
        }

        ListAsTrigger(collider, collider.IsTrigger);
    }

    public void Remove(Collider collider)
    {
        if (collider.InPlay)
        {
            // The tree would keep it, and through it the whole of its scene, until the slot is used again.
            _tree.SetUserData(collider.Proxy, null!);
            _tree.RemoveProxy(collider.Proxy);
            collider.Ticket = 0;
            ListAsTrigger(collider, false);
        }
    }

    /// <summary>Fills the list with the colliders on the mask's layers that may reach into the box.</summary>
    public void Near(Vector2 min, Vector2 max, int mask, List<Collider> found)
    {
        found.Clear();
        _found = found;
        _mask = mask;
        AABB bounds = Bounds(min, max);
        _tree.Query(_collect, ref bounds);
    }

    /// <summary>Fills the list with the colliders on the mask's layers that overlap the area, oldest first.</summary>
    public void Overlap(Footprint area, int mask, List<Collider> found)
    {
        Near(area.Min, area.Max, mask, found);
        int kept = 0;
        for (int i = 0; i < found.Count; i++)
        {
            if (area.Overlaps(found[i].Footprint))
            {
                found[kept++] = found[i];
            }
        }

        found.RemoveRange(kept, found.Count - kept);
        found.Sort(OldestFirst);
    }

    private static AABB Bounds(Vector2 min, Vector2 max) => new(min.ToSolver(), max.ToSolver());

    private void ListAsTrigger(Collider collider, bool listed)
    {
        if (collider.ListedAsTrigger == listed)
        {
            return;
        }

        collider.ListedAsTrigger = listed;
        if (listed)
        {
            _triggers.Add(collider);
        }
        else
        {
            _triggers.Remove(collider);
        }
    }

    private bool Collect(int proxy)
    {
        Collider collider = _tree.GetUserData(proxy);
        if ((_mask & collider.LayerBit) != 0)
        {
            _found.Add(collider);
        }

        return true;
    }
}
