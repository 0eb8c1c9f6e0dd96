namespace Grimlet.Engine;

/// <summary>The ground as square cells that can be walked or not. Beyond the grid everything is open.</summary>
internal sealed class NavGrid
{
    /// <summary>How far paths keep from obstacles. Wider walkers slide along a wall for the rest.</summary>
    private const float Clearance = 0.6f;
    private const float FinestCell = 0.4f;
    private const float Margin = 3;
    private const int MostCells = 250_000;

    /// <summary>
    /// A shut gap with less room than this, in square units, is no ground. Otherwise whoever passes through the scenery would take it for
    /// the nearest, and find no way on.
    /// </summary>
    private const float LeastRoom = 4;

    private const int Blocked = -1;
    private const int Unlabelled = 0;

    /// <summary>For each cell, <see cref="Blocked"/> or the number of its region; no way leads from one region to another.</summary>
    private readonly int[] _regions;
    private readonly Vector2 _origin;
    private readonly float _cellSize;

    public NavGrid(List<Footprint> obstacles)
    {
        var min = obstacles.Select(obstacle => obstacle.Min).DefaultIfEmpty().Aggregate(Vector2.Min) - new Vector2(Margin);
        var max = obstacles.Select(obstacle => obstacle.Max).DefaultIfEmpty().Aggregate(Vector2.Max) + new Vector2(Margin);
        var size = max - min;
        _origin = min;
        _cellSize = Math.Clamp(MathF.Sqrt(size.X * size.Y / MostCells), FinestCell, Margin / 3);
        Width = (int)MathF.Ceiling(size.X / _cellSize);
        Height = (int)MathF.Ceiling(size.Y / _cellSize);
        _regions = new int[Width * Height];
        obstacles.ForEach(Block);
        LabelRegions();
    }

    public int Width { get; }

    public int Height { get; }

    public int CellCount => _regions.Length;

    /// <summary>The cell under the point, or the nearest on the rim.</summary>
    public int CellAt(Vector2 point)
    {
        var cell = Vector2.Clamp((point - _origin) / _cellSize, Vector2.Zero, new Vector2(Width - 1, Height - 1));
        return (int)cell.Y * Width + (int)cell.X;
    }

    public Vector2 CentreOf(int cell) => _origin + new Vector2(cell % Width + 0.5f, cell / Width + 0.5f) * _cellSize;

    public bool IsOpen(int x, int y) => (uint)x < Width && (uint)y < Height && _regions[y * Width + x] != Blocked;

    public bool IsOpen(Vector2 point) => _regions[CellAt(point)] != Blocked;

    /// <summary>Whether a walker can go straight from one point to the other.</summary>
    public bool IsClear(Vector2 from, Vector2 to)
    {
        int samples = (int)(Vector2.Distance(from, to) / _cellSize * 2) + 1;
        for (int i = 0; i <= samples; i++)
        {
            if (!IsOpen(Vector2.Lerp(from, to, (float)i / samples)))
                return false;
        }

        return true;
    }

    /// <summary>Whether some way leads from one open point to the other.</summary>
    public bool AreJoined(Vector2 one, Vector2 other) => _regions[CellAt(one)] == _regions[CellAt(other)];

    /// <summary>The point itself when it can be walked, else the nearest that can.</summary>
    public Vector2 NearestOpen(Vector2 point) => Nearest(point, region: null);

    /// <summary>The nearest point to the goal that can be reached from an open start.</summary>
    public Vector2 NearestReachable(Vector2 goal, Vector2 start) => Nearest(goal, _regions[CellAt(start)]);

    private Vector2 Nearest(Vector2 point, int? region)
    {
        int middle = CellAt(point);
        if (Fits(middle, region))
            return point;

        var best = point;
        float bestDistance = float.MaxValue;
        for (int ring = 1; ring < Math.Max(Width, Height) && (ring - 1) * _cellSize < bestDistance; ring++)
        {
            for (int down = -ring; down <= ring; down++)
            {
                for (int across = -ring; across <= ring; across += Math.Abs(down) == ring ? 1 : 2 * ring)
                {
                    int cell = middle + down * Width + across;
                    if (IsOpen(middle % Width + across, middle / Width + down) && Fits(cell, region)
                        && Vector2.Distance(CentreOf(cell), point) < bestDistance)
                    {
                        best = CentreOf(cell);
                        bestDistance = Vector2.Distance(best, point);
                    }
                }
            }
        }

        return best;
    }

    private bool Fits(int cell, int? region) => region is null ? _regions[cell] != Blocked : _regions[cell] == region;

    private void Block(Footprint obstacle)
    {
        float reach = Math.Max(Clearance, _cellSize * 0.75f);
        int first = CellAt(obstacle.Min - new Vector2(reach));
        int last = CellAt(obstacle.Max + new Vector2(reach));
        for (int y = first / Width; y <= last / Width; y++)
        {
            for (int x = first % Width; x <= last % Width; x++)
            {
                if (obstacle.DistanceTo(CentreOf(y * Width + x)) < reach)
                    _regions[y * Width + x] = Blocked;
            }
        }
    }

    private void LabelRegions()
    {
        var claimed = new List<int>();
        int region = Unlabelled;
        for (int seed = 0; seed < _regions.Length; seed++)
        {
            if (_regions[seed] != Unlabelled)
                continue;

            region++;
            claimed.Clear();
            Claim(seed % Width, seed / Width);
            for (int i = 0; i < claimed.Count; i++)
            {
                (int y, int x) = Math.DivRem(claimed[i], Width);
                Claim(x - 1, y);
                Claim(x + 1, y);
                Claim(x, y - 1);
                Claim(x, y + 1);
            }

            if (claimed.Count * _cellSize * _cellSize < LeastRoom)
                claimed.ForEach(cell => _regions[cell] = Blocked);
        }

        void Claim(int x, int y)
        {
            if (IsOpen(x, y) && _regions[y * Width + x] == Unlabelled)
            {
                _regions[y * Width + x] = region;
                claimed.Add(y * Width + x);
            }
        }
    }
}
