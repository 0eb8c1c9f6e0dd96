namespace Grimlet.Engine;

/// <summary>
/// Lays children out in rows of equal cells, from the top left. A last row that is not full gathers like the grid itself.
/// </summary>
public sealed class GridLayout : Layout
{
    private int _columns;
    private Vector2 _cell;
    private Vector2 _spacing;

    /// <summary>Cells in a row; 0 for as many as there is room for.</summary>
    [NodeKey("columns")]
    public int Columns { get => _columns; set => ChangeLayout(ref _columns, value); }

    /// <summary>The size of a cell. A side left at 0 is that of the largest child, or an equal share if the children fill.</summary>
    [NodeKey("cell")]
    public Vector2 Cell { get => _cell; set => ChangeLayout(ref _cell, value); }

    /// <summary>Room between columns and between rows.</summary>
    [NodeKey("spacing")]
    public Vector2 Spacing { get => _spacing; set => ChangeLayout(ref _spacing, value); }

    private protected override float InnerWidth(ReadOnlySpan<UiRect> items) =>
        Span(_columns > 0 ? _columns : items.Length, CellWidth(items, null), _spacing.X);

    private protected override float InnerHeight(ReadOnlySpan<UiRect> items, float width)
    {
        var (cell, _, rows) = Divide(items, width);
        return Span(rows, cell.Y, _spacing.Y);
    }

    private protected override void Arrange(ReadOnlySpan<UiRect> items, Vector2 corner, Vector2 area)
    {
        var (cell, columns, rows) = Divide(items, area.X);
        float top = corner.Y + area.Y - ((area.Y - Span(rows, cell.Y, _spacing.Y)) * (1 - Align.Point().Y));
        for (int index = 0; index < items.Length; index++)
        {
            var (row, column) = Math.DivRem(index, columns);

            // Gathered at the top, as a list is, a short row keeps to the columns; in the middle it is centred.
            int inRow = Align == Anchor.Center ? Math.Min(columns, items.Length - (row * columns)) : columns;
            float left = corner.X + ((area.X - Span(inRow, cell.X, _spacing.X)) * Align.Point().X);
            var place = new Vector2(left + (column * (cell.X + _spacing.X)), top - cell.Y - (row * (cell.Y + _spacing.Y)));
            var item = items[index];
            float width = _cell.X > 0 ? _cell.X : item.WidthIn(cell.X);
            var size = new Vector2(width, _cell.Y > 0 ? _cell.Y : item.HeightIn(cell.Y, width));
            item.PlaceInLayout(place + ((cell - size) * Anchor.Top.Point()), size);
        }
    }

    private static float Span(int count, float cell, float gap) => count > 0 ? (count * cell) + ((count - 1) * gap) : 0;

    private (Vector2 Cell, int Columns, int Rows) Divide(ReadOnlySpan<UiRect> items, float width)
    {
        const float Slack = 0.01f;
        var cell = new Vector2(CellWidth(items, width), _cell.Y);
        foreach (var item in _cell.Y > 0 ? [] : items)
            cell.Y = MathF.Max(cell.Y, item.WantedHeight(item.WidthIn(cell.X)));

        int columns = _columns > 0 ? _columns : Math.Max((int)((width + _spacing.X + Slack) / MathF.Max(cell.X + _spacing.X, 1)), 1);
        return (cell, columns, (items.Length + columns - 1) / columns);
    }

    private float CellWidth(ReadOnlySpan<UiRect> items, float? gridWidth)
    {
        float widest = _cell.X;
        foreach (var item in _cell.X > 0 ? [] : items)
        {
            if (item.Width.IsFill && _columns > 0 && gridWidth is { } width)
                return (width - (_spacing.X * (_columns - 1))) / _columns;

            widest = MathF.Max(widest, item.WantedWidth());
        }

        return widest;
    }
}
