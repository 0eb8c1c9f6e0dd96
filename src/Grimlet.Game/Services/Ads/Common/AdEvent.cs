using System.Collections.Immutable;

namespace Grimlet.Game;

/// <summary>
/// An event of the ad layer, as an object, so that one layer can relay it to the next. Handlers may be added and removed from any
/// thread; a raise calls those that were there when it began.
/// </summary>
public sealed class AdEvent
{
    private ImmutableList<EventHandler> m_Handlers = [];

    public bool HasSubscribers => !m_Handlers.IsEmpty;

    public void Add(EventHandler handler) => ImmutableInterlocked.Update(ref m_Handlers, handlers => handlers.Add(handler));

    public void Remove(EventHandler handler) => ImmutableInterlocked.Update(
        ref m_Handlers, handlers => handlers.LastIndexOf(handler) is >= 0 and var last ? handlers.RemoveAt(last) : handlers);

    /// <summary>Makes this event raise the other one too; asking again changes nothing.</summary>
    public void RelayTo(AdEvent other)
    {
        Remove(other.Raise);
        Add(other.Raise);
    }

    public void Raise(object? sender, EventArgs args)
    {
        foreach (var handler in m_Handlers)
            handler(sender, args);
    }
}
