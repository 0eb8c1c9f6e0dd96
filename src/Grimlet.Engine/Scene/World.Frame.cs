/*
 * Drives the frame as a fixed sequence of phases, alternating component callbacks with system
 * hooks. Starts precede all steps, and destruction waits until after layout and visibility, so an
 * object doomed during the updates still goes through the rest of them. A pending scene loads
 * after that, before the end-of-frame hook.
 */
namespace Grimlet.Engine;

public sealed partial class World
{
    private readonly PriorityQueue<SceneObject, (double Due, int Id)> _doomed = new();

    /// <summary>Runs one frame. A host passes the real time since the last; without it the frame counts as on time.</summary>
    public void Step(float realSeconds = 0f)
    {
        if (!HasFocus)
            return;

        Time.BeginFrame(realSeconds);
        RunSystems(static system => system.OnInput());
        Scheduler.RunStarts();
        while (Time.BeginFixedStep())
        {
            Scheduler.FixedSteps.Run();
            RunSystems(static system => system.OnFixedStep());
        }

        RunSystems(static system => system.OnBeforeUpdate());
        Scheduler.Updates.Run();
        Routines.Run();
        RunSystems(static system => system.OnUpdate());
        RunSystems(static system => system.OnAnimate());
        Scheduler.LateUpdates.Run();
        RunSystems(static system => system.OnLayout());
        RunSystems(static system => system.OnVisibility());

        // The queue yields the earliest due time first and, among equals, the lowest id. Destroy()
        // without a delay is due at once, so it is met here in the same frame.
        while (_doomed.TryPeek(out _, out var next) && next.Due <= Time.ElapsedExact)
            _doomed.Dequeue().DestroyNow();
        LoadPendingScene();
        RunSystems(static system => system.OnEndFrame());
    }

    /// <summary>Runs on-time frames until that much engine time has passed.</summary>
    public void Run(float seconds)
    {
        // The small allowance keeps rounding in the summed frame times from adding an extra frame.
        double end = Time.ElapsedExact + seconds - 1e-4;
        while (HasFocus && Time.ElapsedExact < end)
            Step();
    }

    internal void DestroyLater(SceneObject thing, float seconds) => _doomed.Enqueue(thing, (Time.ElapsedExact + seconds, thing.InstanceId));

    private void RunSystems(Action<WorldSystem> phase)
    {
        // Get replaces the array instead of changing it, so a system made during a phase first
        // takes part in the next one.
        foreach (var system in _systems)
        {
            try
            {
                phase(system);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, system);
            }
        }
    }
}
