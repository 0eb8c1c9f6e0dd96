namespace Grimlet.Engine;

/// <summary>
/// The shortest way to one goal from everywhere around it. It spreads outward only as far as somebody has asked, and everyone
/// who chases the same goal reads the same field.
/// </summary>
internal sealed class GoalField(NavGrid grid)
{
    private const float Diagonal = 1.4142f;

    private static readonly (int X, int Y)[] s_steps = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (-1, 1), (1, -1), (-1, -1)];

    private readonly Cell[] _cells = new Cell[grid.CellCount];
    private readonly PriorityQueue<int, float> _frontier = new();
    private int _round;

    /// <summary>Where the field leads; none before its first use.</summary>
    public Vector2? Goal { get; private set; }

    public void Aim(Vector2 goal)
    {
        Goal = goal;
        _round++;
        _frontier.Clear();
        int cell = grid.CellAt(goal);
        Offer(cell, next: cell, cost: 0);
    }

    /// <summary>Spreads until the cell is known, paying one from the budget for each cell; false when the budget ran out first.</summary>
    public bool SpreadTo(int target, ref int budget)
    {
        while (!IsSettled(target) && _frontier.Count > 0)
        {
            if (--budget < 0)
                return false;

            Settle(_frontier.Dequeue());
        }

        return true;
    }

    /// <summary>The next cell on the way; the cell itself at the goal, or when no way leads from it.</summary>
    public int NextAfter(int cell) => IsSettled(cell) ? _cells[cell].Next : cell;

    private bool IsSettled(int cell) => _cells[cell].Round == _round && _cells[cell].Settled;

    private void Settle(int cell)
    {
        if (_cells[cell].Settled)
            return;

        _cells[cell].Settled = true;
        (int y, int x) = Math.DivRem(cell, grid.Width);
        foreach ((int across, int down) in s_steps)
        {
            bool straight = across == 0 || down == 0;
            if (grid.IsOpen(x + across, y + down) && (straight || (grid.IsOpen(x + across, y) && grid.IsOpen(x, y + down))))
                Offer(cell + down * grid.Width + across, cell, _cells[cell].Cost + (straight ? 1 : Diagonal));
        }
    }

    private void Offer(int cell, int next, float cost)
    {
        if (_cells[cell].Round != _round || cost < _cells[cell].Cost)
        {
            _cells[cell] = new Cell(_round, cost, next, Settled: false);
            _frontier.Enqueue(cell, cost);
        }
    }

    private record struct Cell(int Round, float Cost, int Next, bool Settled);
}
