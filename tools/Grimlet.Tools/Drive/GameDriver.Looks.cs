using System.Globalization;

namespace Grimlet.Tools;

// What a player sees and holds, in words.
public partial class GameDriver
{
    private const string RedDot = "Plate/red_dot";

    /// <summary>
    /// The time, then what can be read or pressed: on each open panel, the latest first, and then on no panel. What a tap reaches has its
    /// point in brackets, and a red dot reads "(!)".
    /// </summary>
    public List<string> Look()
    {
        List<string> lines = [string.Create(CultureInfo.InvariantCulture, $"{Clock.GetLocalNow():ddd yyyy-MM-dd HH:mm:ss}")];
        var shown = Scopes.SelectMany(scope => scope.SelfAndDescendants()).Where(node => node.ActiveInTree).Distinct();
        foreach (var panel in shown.GroupBy(node => node.GetInParents<BaseUi>()?.GetName() ?? "On no panel"))
        {
            lines.Add(panel.Key);
            lines.AddRange(panel.GroupBy(PlaceOf).Select(Describe).OfType<string>());
        }

        return lines;
    }

    /// <summary>All that the player holds.</summary>
    public List<string> Bag() =>
        [.. from item in Tables.ItemData.items
            where Shortcuts.Inventory.Serves(item.showtype) && Amount(item.id) != 0
            select string.Create(CultureInfo.InvariantCulture, $"{item.id} {Tip.ItemName(item.id)}: {Amount(item.id)}")];

    /// <summary>The button that a node is part of, or the node alone.</summary>
    private static Node PlaceOf(Node node) => (node.GetInParents<IPressHandler>() as Widget)?.Node ?? node;

    private string? Describe(IGrouping<Node, Node> place)
    {
        var dots = place.Where(part => part.Get<Image>()?.Sprite?.Path == RedDot).Select(_ => "(!)");
        var texts = place.Select(part => part.Get<Text>()?.Value.ReplaceLineEndings(" ")).Where(text => !string.IsNullOrWhiteSpace(text));
        string says = string.Join(" | ", dots.Concat(texts));
        string point = place.Key.Get<IPressHandler>() is not null && Ui.TapPoint(place.Key) is { } tap ? $" [{tap.X:0} {tap.Y:0}]" : "";
        return says + point == "" ? null : $"  {place.Key.Parent?.Name}/{place.Key.Name}{point}: {says}";
    }
}
