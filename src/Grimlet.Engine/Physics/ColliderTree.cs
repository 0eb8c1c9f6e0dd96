using nkast.Aether.Physics2D.Collision;

namespace Grimlet.Engine;

/// <summary>
/// Every collider that is in play, found by place. Each layer has a tree of its own, so a coin or a ray need not search a horde.
/// </summary>
internal sealed class ColliderTree
{
    /// <summary>How far a collider can go before it has to be sorted into its tree anew.</summary>
    private const float Leeway = 0.4f;

    private static readonly Comparison<Collider> s_oldestFirst = (a, b) => a.Ticket - b.Ticket;

    private readonly DynamicTree<Collider>?[] _trees = new DynamicTree<Collider>?[Layers.Count];

    // For each layer, how often something was sorted into its tree or taken out.
    private readonly int[] _changes = new int[Layers.Count];
    private readonly List<Collider> _triggers = [];
    private readonly BroadPhaseQueryCallback _collect;
    private List<Collider> _found = [];
    private DynamicTree<Collider>? _searched;
    private int _layersInUse;
    private int _lastTicket;

    public ColliderTree() => _collect = Collect;

    /// <summary>The triggers, in the order in which they came into play.</summary>
    public List<Collider> Triggers => _triggers;

    /// <summary>Adds the collider, or follows it to where its footprint now is.</summary>
    public void Place(Collider collider)
    {
        var bounds = Bounds(collider.Footprint, 0);
        if (!collider.InPlay || collider.TreeLayer != collider.Node.Layer || !collider.Room.Contains(ref bounds))
            Sort(collider, collider.Node.Layer);

        ListAsTrigger(collider, collider.IsTrigger);
    }

    public void Remove(Collider collider)
    {
        if (collider.InPlay)
        {
            RemoveProxy(collider);
            collider.Ticket = 0;
            ListAsTrigger(collider, false);
        }
    }

    /// <summary>Fills the list with the colliders on the mask's layers that may reach into the box.</summary>
    public void Near(Vector2 min, Vector2 max, int mask, List<Collider> found)
    {
        found.Clear();
        _found = found;
        var bounds = Bounds(min, max);
        for (int left = mask & _layersInUse; left != 0; left &= left - 1)
        {
            _searched = _trees[BitOperations.TrailingZeroCount(left)]!;
            _searched.Query(_collect, ref bounds);
        }
    }

    /// <summary>Fills the list with the colliders on the mask's layers that overlap the area, oldest first.</summary>
    public void Overlap(Footprint area, int mask, List<Collider> found)
    {
        Near(area.Min, area.Max, mask, found);
        KeepOverlaps(area, found);
    }

    /// <summary>
    /// The same for a trigger's own footprint. Where only still things can touch it, it remembers those near it and seldom has to search.
    /// </summary>
    public void Overlap(Collider trigger, int mask, List<Collider> found)
    {
        int changes = 1;
        for (int left = mask & _layersInUse; left != 0; left &= left - 1)
            changes += _changes[BitOperations.TrailingZeroCount(left)];

        if (trigger.NeighboursAsOf != changes)
        {
            Near(trigger.Room.LowerBound.FromSolver(), trigger.Room.UpperBound.FromSolver(), mask, trigger.Neighbours);
            trigger.NeighboursAsOf = changes;
        }

        found.Clear();
        found.AddRange(trigger.Neighbours);
        KeepOverlaps(trigger.Footprint, found);
    }

    private static AABB Bounds(Vector2 min, Vector2 max) => new(min.ToSolver(), max.ToSolver());

    private static AABB Bounds(Footprint area, float margin) => Bounds(area.Min - new Vector2(margin), area.Max + new Vector2(margin));

    private static void KeepOverlaps(Footprint area, List<Collider> found)
    {
        int kept = 0;
        for (int i = 0; i < found.Count; i++)
        {
            if (area.Overlaps(found[i].Footprint))
                found[kept++] = found[i];
        }

        found.RemoveRange(kept, found.Count - kept);
        found.Sort(s_oldestFirst);
    }

    private void Sort(Collider collider, int layer)
    {
        var room = Bounds(collider.Footprint, Leeway);
        var tree = _trees[layer] ??= new DynamicTree<Collider>();
        _changes[layer]++;
        (collider.Room, collider.NeighboursAsOf) = (room, 0);
        if (collider.InPlay && collider.TreeLayer == layer)
        {
            tree.MoveProxy(collider.Proxy, ref room, default);
            return;
        }

        if (collider.InPlay)
            RemoveProxy(collider);
        else
            collider.Ticket = ++_lastTicket;

        _layersInUse |= 1 << layer;
        (collider.TreeLayer, collider.Proxy) = (layer, tree.AddProxy(ref room));
        tree.SetUserData(collider.Proxy, collider);
    }

    private void RemoveProxy(Collider collider)
    {
        // The tree would keep it, and through it the whole of its scene, until the slot is used again.
        var tree = _trees[collider.TreeLayer]!;
        tree.SetUserData(collider.Proxy, null!);
        tree.RemoveProxy(collider.Proxy);
        _changes[collider.TreeLayer]++;
    }

    private void ListAsTrigger(Collider collider, bool listed)
    {
        if (collider.ListedAsTrigger == listed)
            return;

        collider.ListedAsTrigger = listed;
        if (listed)
        {
            _triggers.Add(collider);
        }
        else
        {
            _triggers.Remove(collider);
            collider.Neighbours.Clear();
            collider.NeighboursAsOf = 0;
        }
    }

    private bool Collect(int proxy)
    {
        _found.Add(_searched!.GetUserData(proxy));
        return true;
    }
}
