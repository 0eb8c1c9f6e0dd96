/*
 * Measures walking distance by a breadth-first search over whole-metre cells, spreading outward
 * from the goal. The search is lazy: each query resumes it where the last one stopped, and the
 * distances and the frontier stay in the object between calls.
 */
namespace Grimlet.Tools;

/// <summary>
/// How far the square metres of a level are from one point, going round whatever is in the way. It looks no further than asked.
/// </summary>
public sealed class WalkingDistances
{
    private static readonly Vector2[] s_steps = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    private readonly NavigationSystem _ground;
    private readonly FightScene _fight;
    private readonly Dictionary<(int, int), int> _metres = [];
    private readonly Queue<Vector2> _frontier = [];

    public WalkingDistances(NavigationSystem ground, FightScene fight, Vector2 goal)
    {
        (_ground, _fight, Goal) = (ground, fight, goal);
        var start = Vector2.Round(ground.NearestWalkable(goal));
        _metres[Cell(start)] = 0;
        _frontier.Enqueue(start);
    }

    public Vector2 Goal { get; }

    /// <summary>Infinite where there is no way.</summary>
    public float From(Vector2 spot)
    {
        // Cells leave the queue in order of distance, so once the next one is no nearer than the
        // best answer, nothing later can improve it.
        float known = Known(spot);
        while (_frontier.TryPeek(out var next) && _metres[Cell(next)] < known)
        {
            Spread(_frontier.Dequeue());
            // Only cells within about 1.7 m of the spot count, and a spread reaches one metre
            // further, so beyond 3 m (9 squared) the answer cannot have changed.
            if (Vector2.DistanceSquared(next, spot) < 9f)
                known = Known(spot);
        }

        return known;
    }

    private static (int, int) Cell(Vector2 corner) => ((int)corner.X, (int)corner.Y);

    private float Known(Vector2 spot)
    {
        float Through(Vector2 cell) =>
            _metres.TryGetValue(Cell(cell), out int metres) ? metres + Vector2.Distance(cell, spot) : float.PositiveInfinity;

        var nearest = Vector2.Round(spot);
        return Math.Min(Through(nearest), s_steps.Min(step => Through(nearest + step)));
    }

    private void Spread(Vector2 cell)
    {
        int metres = _metres[Cell(cell)];
        foreach (var step in s_steps)
        {
            var next = cell + step;
            if (_metres.ContainsKey(Cell(next)) || !_fight.IsInsideBorder(next.WithZ()) || !_ground.IsWalkable(next))
                continue;
            // Rounding can move the start off the walkable point, so its own steps skip this
            // check.
            if (metres > 0 && !_ground.IsClear(cell, next))
                continue;
            _metres[Cell(next)] = metres + 1;
            _frontier.Enqueue(next);
        }
    }
}
