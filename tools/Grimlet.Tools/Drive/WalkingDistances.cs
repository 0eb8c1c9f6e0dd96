/*
 * Floods the ground breadth first from the walkable point nearest to the goal, in steps of one
 * metre along the axes, and keeps the count for each cell it reaches. The constructor does all the
 * searching. From only compares the spot's own cell and its four neighbours, adding the straight
 * distance to each.
 */
namespace Grimlet.Tools;

/// <summary>How far every square metre of a level is from one point, going round whatever is in the way.</summary>
public sealed class WalkingDistances
{
    private static readonly Vector2[] s_steps = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    private readonly Dictionary<Vector2, int> _metres = [];

    public WalkingDistances(NavigationSystem ground, FightScene fight, Vector2 goal)
    {
        Goal = goal;
        var start = Vector2.Round(ground.NearestWalkable(goal));
        _metres[start] = 0;
        for (Queue<Vector2> frontier = new([start]); frontier.TryDequeue(out var cell);)
        {
            foreach (var next in s_steps.Select(step => cell + step))
            {
                // TryAdd comes last, so a cell is recorded only after it passes both tests, and
                // its first and shortest count stands.
                if (fight.IsInsideBorder(next.WithZ()) && IsOpen(cell, next) && _metres.TryAdd(next, _metres[cell] + 1))
                    frontier.Enqueue(next);
            }
        }

        // Rounding can put the start off the walkable ground, so steps out of it need no clear
        // line.
        bool IsOpen(Vector2 from, Vector2 to) => ground.IsWalkable(to) && (from == start || ground.IsClear(from, to));
    }

    public Vector2 Goal { get; }

    /// <summary>Infinite where there is no way.</summary>
    public float From(Vector2 spot) =>
        s_steps.Append(Vector2.Zero).Select(step => Vector2.Round(spot) + step)
            .Min(cell => _metres.TryGetValue(cell, out int metres) ? metres + Vector2.Distance(cell, spot) : float.PositiveInfinity);
}
