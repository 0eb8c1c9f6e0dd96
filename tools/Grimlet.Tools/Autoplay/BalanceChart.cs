/*
 * Turns the records of many runs into one SVG text. The constructor groups the records by pass,
 * leaving out daily challenges, and each group becomes a column. Draw stacks one strip for each
 * entry of s_strips, and DrawStrip puts in the scale, the dots and the pass numbers, with expected
 * levels added on the gun strip. All of them append to the same builder, so an instance is good
 * for one call of Draw.
 */
using System.Text;

namespace Grimlet.Tools;

/// <summary>
/// Draws what several runs measured for each pass as an SVG: one strip a figure, one column a pass, one dot a run. Each kind of player has
/// dots of another colour, side by side.
/// </summary>
public sealed class BalanceChart(IReadOnlyList<PassRecord> records)
{
    /// <summary>
    /// In pixels. A strip with its gap takes 120 + 56 = 176, and the gap holds the pass numbers of
    /// one strip and the title of the next. LineGap counts columns, not pixels.
    /// </summary>
    private const int Left = 60, Top = 34, Pitch = 14, StripHeight = 120, StripGap = 56, LineGap = 2, PlayerShift = 3;

    /// <summary>
    /// DrawStrip knows the gun strip by this title, so both places must use the constant.
    /// </summary>
    private const string GunLevels = "Gun level, and what the economy expects on the normal line";

    /// <summary>
    /// Top is the value at the strip's upper edge. NaN means that there is nothing to draw, as for
    /// a pass without a boss.
    /// </summary>
    private static readonly (string Title, int Top, Func<PassRecord, double> Value)[] s_strips =
    [
        ("Seconds of the winning try", 180, record => record.Seconds),
        ("Tries", 6, record => record.Tries),
        ("Hearts lost in the winning try", 10, record => record.Hits),
        ("Monsters on the screen (median)", 60, record => record.Crowd),
        ("Seconds from a boss's first wound to its death", 120, record => record.BossSeconds ?? double.NaN),
        (GunLevels, 100, record => record.GunLevel),
    ];

    /// <summary>
    /// Each kind that occurs in the records needs a row here, because ColourOf finds its colour in
    /// this table and returns null for a kind that is missing.
    /// </summary>
    private static readonly (PlayerKind Player, string Name, string Colour)[] s_players =
    [
        (PlayerKind.Thrifty, "thrifty", "#2a78d6"),
        (PlayerKind.TakesAll, "takes all that is free", "#12a594"),
        (PlayerKind.NormalLineOnly, "thrifty, normal line only", "#d6452a"),
        (PlayerKind.Skilled, "skilled, normal line only", "#c9920e"),
    ];

    /// <summary>
    /// Ids contain the line, so sorting by them keeps each line's passes together and in order.
    /// </summary>
    private readonly List<IGrouping<int, PassRecord>> _passes =
        [.. records.Where(record => record.Line is "normal" or "hard").GroupBy(record => record.PassId).OrderBy(pass => pass.Key)];

    private readonly StringBuilder _svg = new();

    /// <summary>
    /// One pitch beyond the last column, with the gap between the lines counted in even if no hard
    /// pass is there: 60 passes give 60 + 63 * 14 = 942.
    /// </summary>
    private int Right => Left + (_passes.Count + LineGap + 1) * Pitch;

    public string Draw()
    {
        // Six strips give 34 + 6 * 176 = 1090. The legend fits into the gap below the last one.
        int height = Top + s_strips.Length * (StripHeight + StripGap);
        _svg.AppendLine(
            $"<svg xmlns='http://www.w3.org/2000/svg' width='{Right + 20}' height='{height}' font-family='sans-serif' font-size='11'>");
        _svg.AppendLine("<rect width='100%' height='100%' fill='white'/>");
        foreach (var (index, strip) in s_strips.Index())
            DrawStrip(Top + index * (StripHeight + StripGap), strip.Title, strip.Top, strip.Value);

        string legend = string.Concat(s_players.Select(player => $"<tspan fill='{player.Colour}' dx='14'>{player.Name}</tspan>"));
        _svg.AppendLine($"<text x='{Left}' y='{height - 12}' font-weight='bold'>{legend}</text>");
        return _svg.AppendLine("</svg>").ToString();
    }

    private static string ColourOf(PlayerKind kind) => Array.Find(s_players, player => player.Player == kind).Colour;

    /// <summary>
    /// Hard passes move two columns to the right, which parts the lines. Column 0 of the normal
    /// line is at 60 + 14 = 74, and a hard pass in column 30 is at 60 + 33 * 14 = 522.
    /// </summary>
    private int X(int column) => Left + (column + 1 + (_passes[column].First().Line == "hard" ? LineGap : 0)) * Pitch;

    private void DrawStrip(int y, string title, int top, Func<PassRecord, double> value)
    {
        // SVG counts downwards, hence the 1 minus. In the first strip, with y 34 and top 180, 0
        // seconds is at 154, 90 at 94 and 180 at 34.
        int Y(double amount) => (int)Math.Round(y + StripHeight * (1 - amount / top));

        _svg.AppendLine($"<text x='{Left}' y='{y - 10}' font-size='13' font-weight='bold'>{title}</text>");
        foreach (int mark in (int[])[0, top / 2, top])
        {
            _svg.Append($"<path d='M{Left} {Y(mark)}H{Right}' stroke='#ddd'/>");
            _svg.AppendLine($"<text x='{Left - 6}' y='{Y(mark) + 4}' text-anchor='end' fill='#555'>{mark}</text>");
        }

        if (title == GunLevels)
        {
            DrawPar(Y, Economy.ParLevel, PlayerKind.Thrifty);
            DrawPar(Y, Economy.GiftedLevel, PlayerKind.TakesAll);
        }

        foreach (var (column, pass) in _passes.Index())
        {
            var sample = pass.First();
            // NaN is dropped before Y would round it to a whole number.
            foreach (var player in pass.Where(record => !double.IsNaN(value(record))).GroupBy(record => record.Player))
            {
                // Kinds stand side by side within a column: the one with the enum value 2 is 6
                // pixels to the right.
                int x = X(column) + (int)player.Key * PlayerShift;
                // A line of length .1 with round caps shows as a dot. Values beyond the top are
                // drawn on the upper edge, and runs that fall on the same spot are drawn once.
                string dots = string.Concat(player.Select(record => $"M{x} {Y(Math.Min(value(record), top))}h.1").Distinct());
                _svg.AppendLine($"<path d='{dots}' stroke='{ColourOf(player.Key)}' stroke-width='3' stroke-linecap='round' opacity='.75'/>");
            }

            if (sample.Serial % 5 == 0)
                _svg.AppendLine($"<text x='{X(column)}' y='{Y(0) + 16}' text-anchor='middle' fill='#555'>{sample.Serial}</text>");
        }
    }

    /// <summary>
    /// Joins the levels that the economy expects at each normal pass. It takes the strip's own Y as
    /// a function, so the line and the dots share one scale.
    /// </summary>
    private void DrawPar(Func<double, int> y, Func<double, double> level, PlayerKind player)
    {
        var points = _passes.Index().Where(pass => pass.Item.First().Line == "normal")
            .Select(pass => $"{X(pass.Index)} {y(level(pass.Item.First().Serial))}");
        _svg.AppendLine($"<polyline points='{string.Join(' ', points)}' fill='none' stroke='{ColourOf(player)}'/>");
    }
}
