namespace Grimlet.Game;

/// <summary>The handlers of a static event, boxed so that they can be kept per game.</summary>
internal sealed class Subscribers<T>
{
    public Action<T>? Handlers;
}
