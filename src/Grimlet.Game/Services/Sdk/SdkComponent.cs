namespace Grimlet.Game;

/// <summary>
/// A part of the SDK layer: one instance, on a holder node of its own that survives scene loads. The native side addresses its
/// messages to the holder's name.
/// </summary>
public abstract class SdkComponent : Component
{
    private static readonly PerGame<List<SdkComponent>> s_registered = new(() => []);

    /// <summary>The first component of that class that was created, or none.</summary>
    public static T? Registered<T>() where T : SdkComponent => s_registered.Value.Find(component => component is T) as T;

    internal static SdkComponent? OnHolder(string holderName) => s_registered.Value.Find(component => component.Node.Name == holderName);

    /// <summary>The registered component, created on a new holder when there is none.</summary>
    protected static T Ensure<T>(string holderName) where T : SdkComponent, new()
    {
        if (Registered<T>() is { } component)
            return component;
        SdkIntegrateManager.Log("Initialize " + typeof(T).Name);
        var holder = new Node(holderName) { KeptAcrossScenes = true };
        return holder.Add<T>();
    }

    protected internal virtual void OnNativeMessage(string method, string text) =>
        SdkIntegrateManager.LogWarning($"{Node.Name} does not take the message {method}");

    protected override void OnCreate() => s_registered.Value.Add(this);

    /// <summary>Runs the action once, after that much engine time.</summary>
    protected Routine After(float seconds, Action action)
    {
        return StartRoutine(Run());

        IEnumerable<Wait> Run()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    /// <summary>Runs the action at every interval, for the first time after one.</summary>
    protected Routine Every(float seconds, Action action)
    {
        return StartRoutine(Run());

        IEnumerable<Wait> Run()
        {
            while (true)
            {
                yield return Wait.Seconds(seconds);
                action();
            }
        }
    }
}
