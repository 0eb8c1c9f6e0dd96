namespace Grimlet.Game;

/// <summary>Runs actions that other threads hand over on the game's thread, oldest first.</summary>
public sealed class ORBISMainThreadDispatcher : SdkComponent
{
    private readonly List<ActionInfo> actions = [];

    /// <summary>The real-time clock as of the last frame; other threads must not read the engine's.</summary>
    private double m_Now;

    /// <summary>Read it on the game's thread, and keep it for the other threads.</summary>
    public static ORBISMainThreadDispatcher Instance => Ensure<ORBISMainThreadDispatcher>("ORBISThreadDispatcher");

    public static void Initialize() => _ = Instance;

    /// <summary>May be called from any thread. The delay is in real seconds.</summary>
    public void RunOnMainThread(Action? a, float delayTime = 0)
    {
        if (a == null)
            return;
        lock (actions)
            actions.Add(new ActionInfo(a, m_Now + Math.Max(0, delayTime)));
    }

    protected override void OnUpdate()
    {
        lock (actions)
        {
            m_Now += Time.UnscaledDelta;

            // What an action queues lands beyond the count, and waits for the next frame.
            for (int index = 0, left = actions.Count; left > 0; left--)
            {
                var entry = actions[index];
                if (entry.dueTime > m_Now)
                {
                    index++;
                    continue;
                }
                actions.RemoveAt(index);
                entry.action();
            }
        }
    }

    private readonly record struct ActionInfo(Action action, double dueTime);
}
