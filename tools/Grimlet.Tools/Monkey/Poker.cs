namespace Grimlet.Tools;

/// <summary>Picks points to tap. It prefers the buttons that it has tapped least, which leads it into the corners of the game.</summary>
public sealed class Poker(GameDriver game, Random random)
{
    private readonly Dictionary<string, int> _taps = [];

    public Vector2 Anywhere() => new(random.Next((int)Screen.Width), random.Next((int)Screen.Height));

    /// <summary>A point at which some widget takes a tap now; anywhere if none does.</summary>
    public Vector2 AtAWidget()
    {
        var ui = game.World.Get<UiSystem>();
        var widgets = game.World.Roots.SelectMany(root => root.GetAllInChildren<Widget>())
            .Where(widget => widget is ITapHandler or IPressHandler)
            .Select(widget => (widget.Node, Kind: KindOf(widget.Node)))
            .ToList();

        // A kind's chance is shared among its widgets, so that a long list does not drown the buttons beside it.
        var counts = widgets.CountBy(widget => widget.Kind).ToDictionary();
        foreach (var (node, kind) in widgets.OrderBy(widget => Lot(counts[widget.Kind] * (1 + _taps.GetValueOrDefault(widget.Kind)))))
        {
            if (ui.TapPoint(node) is not { } point)
                continue;

            _taps[kind] = _taps.GetValueOrDefault(kind) + 1;
            return Vector2.Round(point);
        }

        return Anywhere();
    }

    private static string KindOf(Node widget) => $"{widget.GetInParents<BaseUi>()?.GetName()}/{widget.Name}";

    /// <summary>The lowest of such lots falls to each with a chance inverse to its handicap.</summary>
    private double Lot(int handicap) => -Math.Log(1 - random.NextDouble()) * handicap;
}
