namespace Grimlet.Engine;

/// <summary>Remembers which colliders overlap a trigger, and so tells a new overlap from one that goes on or has ended.</summary>
internal sealed class TriggerPairs(ColliderTree tree, LayerMatrix matrix)
{
    private readonly List<Collider> _nearby = [];
    private List<Contact> _now = [];
    private List<Contact> _before = [];
    private HashSet<long> _keysNow = [];
    private HashSet<long> _keysBefore = [];

    /// <summary>Finds this step's overlaps and queues the exits, then the enters and stays.</summary>
    public void Find(ContactQueue queue)
    {
        (_now, _before) = (_before, _now);
        (_keysNow, _keysBefore) = (_keysBefore, _keysNow);
        _now.Clear();
        _keysNow.Clear();
        foreach (var collider in tree.Triggers)
            AddOverlapsOf(collider);

        _nearby.Clear();
        foreach (var contact in _before)
        {
            if (!_keysNow.Contains(contact.Key))
                queue.Add(ContactKind.TriggerExit, contact);
        }

        foreach (var contact in _now)
            queue.Add(_keysBefore.Contains(contact.Key) ? ContactKind.TriggerStay : ContactKind.TriggerEnter, contact);
    }

    private void AddOverlapsOf(Collider trigger)
    {
        tree.Overlap(trigger, matrix.SensedBy(trigger.Node.Layer), _nearby);
        foreach (var other in _nearby)
        {
            bool sameBody = other == trigger || (other.Body is not null && other.Body == trigger.Body);
            var contact = new Contact(trigger, other);
            if (!sameBody && _keysNow.Add(contact.Key))
                _now.Add(contact);
        }
    }
}
