namespace Grimlet.Engine;

/// <summary>What happened between two colliders.</summary>
internal enum ContactKind { TriggerEnter, TriggerStay, TriggerExit, CollisionEnter, CollisionExit }

/// <summary>Two colliders that touch. A collider that is switched off and on again takes a new ticket, which makes a new contact.</summary>
internal readonly struct Contact(Collider first, Collider second)
{
    private readonly int _firstTicket = first.Ticket;
    private readonly int _secondTicket = second.Ticket;

    public Collider First => first;

    public Collider Second => second;

    /// <summary>The same whichever of the two found the other. The multiplier spreads neighbouring tickets over a hash table.</summary>
    public long Key => Math.Min(_firstTicket, _secondTicket) * 0x9E3779B1L + Math.Max(_firstTicket, _secondTicket);

    /// <summary>Whether neither collider has been switched off since.</summary>
    public bool StillStands => first.Ticket == _firstTicket && second.Ticket == _secondTicket;
}
