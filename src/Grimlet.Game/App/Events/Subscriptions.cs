namespace Grimlet.Game;

/// <summary>
/// The listeners of one owner, so that it can leave the bus with one call. Adding the same listener again does not double it.
/// </summary>
public sealed class Subscriptions
{
    private readonly HashSet<(int EventType, Delegate Handler)> m_Listeners = [];

    public void Add(MsgId eventType, Callback handler) => Renew(eventType.Id, handler);

    public void Add<T>(MsgId<T> eventType, Callback<T> handler) => Renew(eventType.Id, handler);

    public void Add<T, U>(MsgId<T, U> eventType, Callback<T, U> handler) => Renew(eventType.Id, handler);

    public void Add<T, U, V>(MsgId<T, U, V> eventType, Callback<T, U, V> handler) => Renew(eventType.Id, handler);

    public void Add<T, U, V, W>(MsgId<T, U, V, W> eventType, Callback<T, U, V, W> handler) => Renew(eventType.Id, handler);

    public void Clear()
    {
        foreach (var (eventType, handler) in m_Listeners)
            Global.gApp.gMsgDispatcher.Remove(eventType, handler);
        m_Listeners.Clear();
    }

    private void Renew(int eventType, Delegate handler)
    {
        if (!m_Listeners.Add((eventType, handler)))
            Global.gApp.gMsgDispatcher.Remove(eventType, handler);
        Global.gApp.gMsgDispatcher.Add(eventType, handler);
    }
}
