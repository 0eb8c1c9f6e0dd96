namespace Grimlet.Engine;

/// <summary>Finds smoothed paths on a grid, keeping the fields of the last few goals for the next walker who wants them.</summary>
internal sealed class PathFinder(NavGrid grid)
{
    private const int KeptFields = 4;

    /// <summary>A field still serves while the goal has moved no further than this, in plain sight.</summary>
    private const float GoalDrift = 2;

    private readonly List<GoalField> _fields = [];
    private readonly List<Vector2> _steps = [];

    public NavGrid Grid => grid;

    /// <summary>
    /// Replaces the path with the corners from the start to the goal, or to the nearest place to it that can be reached.
    /// False, with the path untouched, when the budget of cells ran out; asking again carries on from there.
    /// </summary>
    public bool TryFind(Vector2 start, Vector2 goal, List<Vector2> path, ref int budget)
    {
        start = grid.NearestOpen(start);
        goal = grid.NearestReachable(goal, start);
        _steps.Clear();
        _steps.Add(start);
        if (!grid.IsClear(start, goal) && !TryAddSteps(grid.CellAt(start), FieldFor(goal), ref budget))
            return false;

        _steps.Add(goal);
        PullTight(path);
        return true;
    }

    private bool TryAddSteps(int cell, GoalField field, ref int budget)
    {
        if (!field.SpreadTo(cell, ref budget))
            return false;

        while (field.NextAfter(cell) != cell)
        {
            cell = field.NextAfter(cell);
            _steps.Add(grid.CentreOf(cell));
        }

        return true;
    }

    private GoalField FieldFor(Vector2 goal)
    {
        foreach (var kept in _fields)
        {
            if (kept.Goal is { } known && Vector2.Distance(known, goal) <= GoalDrift && grid.IsClear(known, goal))
                return kept;
        }

        var field = _fields.Count < KeptFields ? new GoalField(grid) : _fields[0];
        _fields.Remove(field);
        _fields.Add(field);
        field.Aim(goal);
        return field;
    }

    /// <summary>Keeps only the steps at which the way has to bend.</summary>
    private void PullTight(List<Vector2> path)
    {
        path.Clear();
        path.Add(_steps[0]);
        for (int corner = 0; corner < _steps.Count - 1;)
        {
            corner = FurthestInSight(corner);
            path.Add(_steps[corner]);
        }
    }

    // Strides grow while the view is clear and shrink when it is not, so a long street takes a few looks instead of one a cell.
    private int FurthestInSight(int from)
    {
        int furthest = from + 1;
        for (int stride = 4; stride > 0 && furthest < _steps.Count - 1;)
        {
            int candidate = Math.Min(furthest + stride, _steps.Count - 1);
            bool clear = grid.IsClear(_steps[from], _steps[candidate]);
            furthest = clear ? candidate : furthest;
            stride = clear ? stride * 2 : stride / 4;
        }

        return furthest;
    }
}
