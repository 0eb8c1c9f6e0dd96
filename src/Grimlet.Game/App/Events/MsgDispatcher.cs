/*
 * Maps event numbers to combined delegates. The typed overloads only unwrap the number:
 * registration ends in Add or Remove, and a broadcast fetches its delegate through Listeners,
 * which checks the type before anything is invoked. The table is keyed by number alone, so ids of
 * different argument types with one number would share an entry; the runtime type checks guard
 * that case. No entry is ever empty, because Remove drops the key together with its last listener.
 */
namespace Grimlet.Game;

/// <summary>
/// The event bus. A broadcast calls, in order and at once, the listeners that were registered when it began. Every scene change drops
/// the listeners of all events that are not marked permanent.
/// </summary>
public sealed class MsgDispatcher
{
    private readonly Dictionary<int, Delegate> m_EventTable = [];
    /// <summary>
    /// Event numbers that Cleanup passes over. A number may stand here before it has listeners, and
    /// nothing takes it out again.
    /// </summary>
    private readonly HashSet<int> m_PermanentMessages = [];

    /// <summary>How many listeners are registered in all.</summary>
    public int ListenerCount => m_EventTable.Values.Sum(listeners => listeners.GetInvocationList().Length);

    public void AddListener(MsgId eventType, Callback handler) => Add(eventType.Id, handler);

    public void AddListener<T>(MsgId<T> eventType, Callback<T> handler) => Add(eventType.Id, handler);

    public void AddListener<T, U>(MsgId<T, U> eventType, Callback<T, U> handler) => Add(eventType.Id, handler);

    public void AddListener<T, U, V>(MsgId<T, U, V> eventType, Callback<T, U, V> handler) => Add(eventType.Id, handler);

    public void AddListener<T, U, V, W>(MsgId<T, U, V, W> eventType, Callback<T, U, V, W> handler) => Add(eventType.Id, handler);

    public void RemoveListener(MsgId eventType, Callback handler) => Remove(eventType.Id, handler);

    public void RemoveListener<T>(MsgId<T> eventType, Callback<T> handler) => Remove(eventType.Id, handler);

    public void RemoveListener<T, U>(MsgId<T, U> eventType, Callback<T, U> handler) => Remove(eventType.Id, handler);

    public void RemoveListener<T, U, V>(MsgId<T, U, V> eventType, Callback<T, U, V> handler) => Remove(eventType.Id, handler);

    public void RemoveListener<T, U, V, W>(MsgId<T, U, V, W> eventType, Callback<T, U, V, W> handler) => Remove(eventType.Id, handler);

    /// <summary>
    /// Delegates are immutable, so if listener A removes a later B during the call, B still runs
    /// this time. An exception from a listener reaches the sender and keeps the later ones from
    /// being called.
    /// </summary>
    public void Broadcast(MsgId eventType) => Listeners<Callback>(eventType.Id)?.Invoke();

    public void Broadcast<T>(MsgId<T> eventType, T a) => Listeners<Callback<T>>(eventType.Id)?.Invoke(a);

    public void Broadcast<T, U>(MsgId<T, U> eventType, T a, U b) => Listeners<Callback<T, U>>(eventType.Id)?.Invoke(a, b);

    public void Broadcast<T, U, V>(MsgId<T, U, V> eventType, T a, U b, V c) =>
        Listeners<Callback<T, U, V>>(eventType.Id)?.Invoke(a, b, c);

    public void Broadcast<T, U, V, W>(MsgId<T, U, V, W> eventType, T a, U b, V c, W d) =>
        Listeners<Callback<T, U, V, W>>(eventType.Id)?.Invoke(a, b, c, d);

    public void MarkAsPermanent(int eventType) => m_PermanentMessages.Add(eventType);

    public void Cleanup()
    {
        // The keys are copied first, because Except reads the dictionary lazily while the loop
        // removes from it.
        foreach (int eventType in m_EventTable.Keys.Except(m_PermanentMessages).ToList())
            m_EventTable.Remove(eventType);
    }

    public void PrintEventTable()
    {
        Log.Info("\t\t\t=== MESSENGER PrintEventTable ===");
        foreach (var (eventType, listeners) in m_EventTable)
            Log.Info($"\t\t\t{eventType}\t\t{listeners}");
        Log.Info("\n");
    }

    /// <summary>
    /// Appends the handler even when it is already there, and it is then called twice.
    /// Subscriptions avoids that by removing before it adds.
    /// </summary>
    internal void Add(int eventType, Delegate handler)
    {
        var listeners = m_EventTable.GetValueOrDefault(eventType);
        if (listeners is not null && listeners.GetType() != handler.GetType())
        {
            throw new ListenerException($"Attempting to add listener with inconsistent signature for event type {eventType}. "
                + $"Current listeners have type {listeners.GetType().Name} and listener being added has type {handler.GetType().Name}");
        }
        m_EventTable[eventType] = Delegate.Combine(listeners, handler);
    }

    internal void Remove(int eventType, Delegate handler)
    {
        // Takes out the last match only: A, B, A without A leaves A, B. An unknown handler leaves
        // the list as it was; null means that nothing is left.
        if (Delegate.Remove(m_EventTable.GetValueOrDefault(eventType), handler) is { } rest)
            m_EventTable[eventType] = rest;
        else
            m_EventTable.Remove(eventType);
    }

    private static BroadcastException CreateBroadcastSignatureException(int eventType) =>
        new($"Broadcasting message '{eventType}' but listeners have a different signature than the broadcaster.");

    /// <summary>
    /// Gives null when the event has no listeners, which the broadcasts skip. A list of another
    /// delegate type fails the cast and throws instead.
    /// </summary>
    private TCallback? Listeners<TCallback>(
        int eventType) where TCallback : Delegate => m_EventTable.TryGetValue(eventType, out var listeners)
        ? listeners as TCallback ?? throw CreateBroadcastSignatureException(eventType)
        : null;

    public sealed class ListenerException(string message) : Exception(message);

    public sealed class BroadcastException(string message) : Exception(message);
}
