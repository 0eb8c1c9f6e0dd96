/*
 * Measures and places children along one axis, with margins around each and a gap between
 * neighbours. The base class asks for InnerWidth, then for InnerHeight at a given width, and calls
 * Arrange with the padded area. A row shares out its width through DivideRow both when measured
 * and when arranged, so heights are measured by the same rule that sets the final widths. A column
 * shares out height within ArrangeColumn and never squeezes its children.
 */
namespace Grimlet.Engine;

/// <summary>Which way something runs.</summary>
public enum Flow
{
    /// <summary>
    /// The zero value, so a stack is a column unless told otherwise.
    /// </summary>
    Column,
    Row,
}

/// <summary>Lines children up in a column, from the top, or in a row, from the left. Those that fill share what the others leave.</summary>
public sealed class StackLayout : Layout
{
    private Flow _flow;
    private float _gap;

    /// <summary>Column or row.</summary>
    [NodeKey("flow")]
    public Flow Flow { get => _flow; set => ChangeLayout(ref _flow, value); }

    /// <summary>Room between neighbours.</summary>
    [NodeKey("gap")]
    public float Gap { get => _gap; set => ChangeLayout(ref _gap, value); }

    private protected override float InnerWidth(ReadOnlySpan<UiRect> items)
    {
        // Along the flow sizes add up, starting from the gaps; across it the largest child
        // decides.
        float width = _flow == Flow.Row ? Gaps(items) : 0;
        foreach (var item in items)
        {
            float outer = item.WantedWidth() + item.Margin.Total.X;
            width = _flow == Flow.Row ? width + outer : MathF.Max(width, outer);
        }

        return width;
    }

    private protected override float InnerHeight(ReadOnlySpan<UiRect> items, float width)
    {
        // Widths come first, as a child's height can depend on its width. A column never reads the
        // default division.
        var row = _flow == Flow.Row ? DivideRow(items, width) : default;
        float height = _flow == Flow.Row ? 0 : Gaps(items);
        foreach (var item in items)
        {
            float outer = item.WantedHeight(_flow == Flow.Row ? row.WidthOf(item) : item.WidthIn(width)) + item.Margin.Total.Y;
            height = _flow == Flow.Row ? MathF.Max(height, outer) : height + outer;
        }

        return height;
    }

    private protected override void Arrange(ReadOnlySpan<UiRect> items, Vector2 corner, Vector2 area)
    {
        if (_flow == Flow.Row)
            ArrangeRow(items, corner, area);
        else
            ArrangeColumn(items, corner, area);
    }

    private void ArrangeRow(ReadOnlySpan<UiRect> items, Vector2 corner, Vector2 area)
    {
        var row = DivideRow(items, area.X);
        // Spare is 0 when children fill. It is negative when the row overflows even after
        // squeezing; centred, it then sticks out equally on both sides.
        float x = corner.X + (row.Spare * Align.Point().X);
        foreach (var item in items)
        {
            float width = row.WidthOf(item);
            float height = item.HeightIn(area.Y, width);
            float y = corner.Y + ((area.Y - height - item.Margin.Total.Y) * Align.Point().Y);
            item.PlaceInLayout(new Vector2(x, y) + item.Margin.Min, new Vector2(width, height));
            x += width + item.Margin.Total.X + _gap;
        }
    }

    private void ArrangeColumn(ReadOnlySpan<UiRect> items, Vector2 corner, Vector2 area)
    {
        float spare = area.Y - Gaps(items);
        float shares = 0;
        foreach (var item in items)
        {
            // A child that fills takes only its margins here; its height comes from what is left
            // once all the others are counted.
            spare -= item.Margin.Total.Y + (item.Height.IsFill ? 0 : item.WantedHeight(item.WidthIn(area.X)));
            shares += item.Height.IsFill ? item.Share : 0;
        }

        // Starts at the top edge and works down. With 20 to spare, gathering at the top lowers the
        // start by 0, in the centre by 10 and at the bottom by 20.
        float y = corner.Y + area.Y - (shares > 0 ? 0 : spare * (1 - Align.Point().Y));
        foreach (var item in items)
        {
            float width = item.WidthIn(area.X);
            // With 60 to spare, shares of 1 and 2 get 20 and 40. In a column that is too short
            // they get 0, and the others keep their height.
            float height = item.Height.IsFill ? MathF.Max(spare, 0) * item.Share / shares : item.WantedHeight(width);
            float x = corner.X + ((area.X - width - item.Margin.Total.X) * Align.Point().X);
            // Lowered before placing, because a child is placed by its bottom left corner.
            y -= height + item.Margin.Total.Y;
            item.PlaceInLayout(new Vector2(x, y) + item.Margin.Min, new Vector2(width, height));
            y -= _gap;
        }
    }

    private RowDivision DivideRow(ReadOnlySpan<UiRect> items, float width)
    {
        float spare = width - Gaps(items);
        float shares = 0;
        float fitted = 0;
        foreach (var item in items)
        {
            spare -= item.Margin.Total.X + (item.Width.IsFill ? 0 : item.WantedWidth());
            shares += item.Width.IsFill ? item.Share : 0;
            fitted += item.Width.Mode == Sizing.Fit ? item.WantedWidth() : 0;
        }

        if (spare >= 0)
            return shares > 0 ? new RowDivision(spare / shares, 1, 0) : new RowDivision(0, 1, spare);

        // Children that fit, 90 and 30 wide, in a row of 90 lack 30 of their 120, so Squeeze is
        // 0.75 and they become 67.5 and 22.5. Fixed widths and margins do not give way; what they
        // still lack stays as a negative Spare, and children that fill get nothing.
        float given = MathF.Min(-spare, fitted);
        return new RowDivision(0, fitted > 0 ? 1 - (given / fitted) : 1, spare + given);
    }

    private float Gaps(ReadOnlySpan<UiRect> items) => _gap * Math.Max(items.Length - 1, 0);

    /// <summary>
    /// How a row's width is dealt out. In a row that is too short, the children that fit their content are squeezed alike.
    /// </summary>
    private readonly record struct RowDivision(float PerShare, float Squeeze, float Spare)
    {
        public float WidthOf(UiRect item) => item.Width.Mode switch
        {
            Sizing.Fill => PerShare * item.Share,
            Sizing.Fit => item.WantedWidth() * Squeeze,
            _ => item.Width.Units,
        };
    }
}
