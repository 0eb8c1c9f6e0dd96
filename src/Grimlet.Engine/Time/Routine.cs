namespace Grimlet.Engine;

/// <summary>What a routine yields to say when it wants to go on. Every wait lasts at least until the next frame.</summary>
public readonly struct Wait
{
    private readonly double _until;
    private readonly Func<bool>? _condition;

    private Wait(double until, Func<bool>? condition)
    {
        _until = until;
        _condition = condition;
    }

    public static Wait NextFrame => default;

    internal bool IsOver => Time.ElapsedExact >= _until - 1e-5 && (_condition?.Invoke() ?? true);

    public static Wait Seconds(float seconds) => new(Time.ElapsedExact + seconds, null);

    public static Wait Until(Func<bool> condition) => new(0, condition);

    public static Wait For(Routine routine) => Until(() => routine.IsDone);

    /// <summary>Waits for work on another thread; the routine goes on on the game's own.</summary>
    public static Wait For(Task task) => Until(() => task.IsCompleted);
}

/// <summary>Work spread over frames; see <see cref="Component.StartRoutine"/>.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> _steps;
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

/// <summary>Steps the routines of a world in the order in which they began.</summary>
internal sealed class RoutineRunner
{
    private readonly List<Routine> _routines = [];

    public Routine Start(Component owner, IEnumerable<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        _routines.Add(routine);
        routine.Advance(first: true);
        return routine;
    }

    public void StopAll(Component owner)
    {
        foreach (var routine in _routines)
        {
            if (routine.Owner == owner)
                routine.Stop();
        }
    }

    public void Run()
    {
        for (int i = 0; i < _routines.Count; i++)
            _routines[i].Advance(first: false);
        _routines.RemoveAll(static routine => routine.IsDone);
    }
}
