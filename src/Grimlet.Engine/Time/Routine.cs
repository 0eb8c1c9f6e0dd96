/*
 * Wraps an iterator whose yielded waits decide when its next step runs, at most one step a frame.
 */
namespace Grimlet.Engine;

/// <summary>Work spread over frames; see <see cref="Component.StartRoutine"/>.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> _steps;
    /// <summary>
    /// Compared with the node's present count, so a deactivation ends the routine even if the node
    /// is active again by the next check.
    /// </summary>
    private readonly int _deactivationsAtStart;
    private bool _ended;
    private int _lastFrame;

    internal Routine(Component owner, IEnumerable<Wait> steps)
    {
        Owner = owner;
        _steps = steps.GetEnumerator();
        _deactivationsAtStart = owner.Node.Deactivations;
        _ended = !owner.Node.ActiveInTree;
    }

    public bool IsDone => _ended || !Owner.IsAlive() || Owner.Node.Deactivations != _deactivationsAtStart;

    internal Component Owner { get; }

    public void Stop() => _ended = true;

    internal void Advance(bool first)
    {
        try
        {
            // The first step has no wait to check yet. A routine begun in frame 7 is not stepped
            // again until frame 8.
            if (IsDone || !first && (_lastFrame == Time.Frame || !_steps.Current.IsOver))
                return;
            _lastFrame = Time.Frame;
            if (!_steps.MoveNext())
                Stop();
        }
        catch (Exception exception)
        {
            Stop();
            Log.Exception(exception, Owner);
        }
    }
}
