/*
 * Start runs a routine's first step at once, and Run takes the later ones and then drops those
 * that are done.
 */
namespace Grimlet.Engine;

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
        // Count is read afresh because a step may start another routine, which would break a
        // foreach.
        for (int i = 0; i < _routines.Count; i++)
            _routines[i].Advance(first: false);
        _routines.RemoveAll(static routine => routine.IsDone);
    }
}
