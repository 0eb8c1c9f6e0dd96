/*
 * Collects contacts while the solver steps and the trigger pairs are compared, then tells the
 * components on both colliders' nodes in the order queued. Dispatch runs last in the fixed step
 * and checks each contact just before telling, because an earlier handler may have switched a
 * collider off.
 */
namespace Grimlet.Engine;

/// <summary>Holds a step's contacts until the step is over, so that handlers are free to destroy, disable and spawn.</summary>
internal sealed class ContactQueue
{
    private readonly List<(ContactKind Kind, Contact Contact)> _queued = [];
    /// <summary>
    /// Keys of trigger contacts whose enter was withheld. They outlast Dispatch, since the matching
    /// exit comes in a later step.
    /// </summary>
    private readonly HashSet<long> _neverEntered = [];

    public void Add(ContactKind kind, Contact contact) => _queued.Add((kind, contact));

    public void Dispatch()
    {
        // Handlers may cause further contacts to be added; an index takes them in during this
        // pass, where a foreach would throw.
        for (int i = 0; i < _queued.Count; i++)
        {
            (var kind, var contact) = _queued[i];

            // Both sides hear of a contact even when the first reacts by switching itself off, as a bullet does.
            if (IsStillDue(kind, contact))
            {
                Tell(contact.First, kind, contact.Second);
                Tell(contact.Second, kind, contact.First);
            }
        }

        _queued.Clear();
    }

    private static void Tell(Collider own, ContactKind kind, Collider other)
    {
        if (!own.Node.HearsContacts && own.Body is not { IsListenedTo: true })
            return;

        foreach (var component in own.Node.Components)
        {
            try
            {
                // Checked anew for each component, as the one before may have switched off the
                // node or destroyed this one.
                if (own.Node.ActiveInTree && component.IsAlive())
                    Call(component, kind, other);

                // Waiting for the collider's own turn raises the body's event once per contact,
                // even when the body sits on a node above. Disabling the collider clears Body, and
                // then nothing is raised.
                if (component == own && kind == ContactKind.CollisionEnter)
                    own.Body?.RaiseCollided(other);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, component);
            }
        }
    }

    private static void Call(Component component, ContactKind kind, Collider other)
    {
        switch (kind)
        {
            case ContactKind.TriggerEnter:
                (component as ITriggerEnter)?.OnTriggerEnter(other);
                break;
            case ContactKind.TriggerStay:
                (component as ITriggerStay)?.OnTriggerStay(other);
                break;
            case ContactKind.TriggerExit:
                (component as ITriggerExit)?.OnTriggerExit(other);
                break;
            case ContactKind.CollisionEnter:
                (component as ICollisionEnter)?.OnCollisionEnter(other);
                break;
            case ContactKind.CollisionExit:
                (component as ICollisionExit)?.OnCollisionExit(other);
                break;
        }
    }

    private bool IsStillDue(ContactKind kind, Contact contact)
    {
        // An exit is told even if a collider has been switched off since, unless its enter was
        // withheld; Remove then also forgets the key.
        if (kind is ContactKind.TriggerExit or ContactKind.CollisionExit)
            return !_neverEntered.Remove(contact.Key);

        if (kind == ContactKind.TriggerEnter && !contact.StillStands)
            _neverEntered.Add(contact.Key);

        return contact.StillStands;
    }
}
