namespace Grimlet.Game;

/// <summary>A* over a <see cref="Map"/>'s cells, with eight neighbours that each cost one step.</summary>
public sealed class AStartPathFind(List<List<MapCell>> mapData, int width, int height)
{
    public static int ComputeHScore(int x, int y, int targetX, int targetY) => Math.Abs(targetX - x) + Math.Abs(targetY - y);

    /// <summary>
    /// Searches from the destination back to the start, so that the parents of the result lead to the destination.
    /// Without a route the result is not at the start.
    /// </summary>
    public Location FindPath(int startX, int startY, int destX, int destY)
    {
        var current = new Location { X = destX, Y = destY };
        List<Location> open = [current];
        HashSet<(int, int)> closed = [];
        while (open.Count > 0)
        {
            current = open.MinBy(node => node.F)!;
            open.Remove(current);
            closed.Add((current.X, current.Y));
            if (current.X == startX && current.Y == startY)
                break;

            foreach (var (x, y) in Neighbours(current))
            {
                if (closed.Contains((x, y)) || !mapData[x][y].CanEnter && (x, y) != (startX, startY))
                    continue;

                var known = open.Find(node => node.X == x && node.Y == y);
                if (known is null)
                {
                    open.Insert(0,
                        new Location { X = x, Y = y, G = current.G + 1, H = ComputeHScore(x, y, startX, startY), Parent = current });
                }
                else if (current.G + 1 < known.G)
                {
                    (known.G, known.Parent) = (current.G + 1, current);
                }
            }
        }
        return current;
    }

    private IEnumerable<(int X, int Y)> Neighbours(Location cell) =>
        from x in Enumerable.Range(cell.X - 1, 3)
        from y in Enumerable.Range(cell.Y - 1, 3)
        where x >= 0 && x < height && y >= 0 && y < width
        select (x, y);
}
