using System.Globalization;
using System.Text.RegularExpressions;

namespace Grimlet.Tools;

// What a player sees and holds, in words.
public partial class GameDriver
{
    private const string RedDot = "Plate/red_dot";
    private const string OfferDot = "Plate/violet_dot";
    private const string Icons = "Icon/";

    /// <summary>
    /// The time, then what can be read or pressed without scrolling: on each open panel, the latest first, and then on no panel. What a
    /// tap reaches has its point in brackets. Icons read "(gold)", a red dot "(!)", an offer's "(sale)".
    /// </summary>
    public List<string> Look()
    {
        List<string> lines = [string.Create(CultureInfo.InvariantCulture, $"{Clock.GetLocalNow():ddd yyyy-MM-dd HH:mm:ss}")];
        var inSight = Ui.InSight();
        var shown = Scopes.SelectMany(scope => scope.SelfAndDescendants()).Where(node => node.ActiveInTree).Distinct();
        foreach (var panel in shown.GroupBy(node => node.GetInParents<BaseUi>()?.GetName() ?? "On no panel"))
        {
            var places = panel.GroupBy(PlaceOf).Select(place => Describe(place.Key, place.Where(inSight.Contains))).OfType<string>();
            string[] told = [.. places.CountBy(line => line).Select(line => line.Value == 1 ? line.Key : $"{line.Key} x{line.Value}")];
            if (told is not [])
                lines.AddRange([panel.Key, .. told]);
            if (told is not [] && panel.Any(node => node.Get<ScrollView>() is { MaxOffset: > 1, Progress: < 0.99f }))
                lines.Add("  ... and more to scroll to");
        }

        return lines;
    }

    /// <summary>All that the player holds.</summary>
    public List<string> Bag() =>
        [.. from item in Tables.ItemData.items
            where Shortcuts.Inventory.Serves(item.showtype) && Amount(item.id) != 0
            select string.Create(CultureInfo.InvariantCulture, $"{item.id} {Tip.ItemName(item.id)}: {Amount(item.id)}")];

    /// <summary>The button that a node is part of, or else the box that it is in.</summary>
    private static Node PlaceOf(Node node) => (node.GetInParents<IPressHandler>() as Widget)?.Node ?? node.Parent ?? node;

    private static string? Read(Node part)
    {
        if (part.Get<Text>() is { } text)
            return TagPattern.Replace(text.Value, tag => Read(Sprite.Find(tag.Groups[1].Value))).ReplaceLineEndings(" ").Trim();
        return Read(part.Get<Image>()?.Sprite);
    }

    private static string Read(Sprite? sprite) => sprite?.Path switch
    {
        RedDot => "(!)",
        OfferDot => "(sale)",
        { } path when path.StartsWith(Icons, StringComparison.Ordinal) => $"({path[Icons.Length..]})",
        _ => "",
    };

    [GeneratedRegex(@"<(?:icon=([^>]+)|/?(?:color|size|b)\b[^>]*)>")]
    private static partial Regex TagPattern { get; }

    private string? Describe(Node place, IEnumerable<Node> parts)
    {
        string says = string.Join(" ", parts.Select(Read).Where(words => !string.IsNullOrEmpty(words)));
        string state = place.Get<Control>() is { Interactable: false } ? " (disabled)" : "";
        string point = place.Get<IPressHandler>() is not null && Ui.TapPoint(place) is { } tap ? $" [{tap.X:0} {tap.Y:0}]" : "";
        return says + point == "" ? null : $"  {place.Parent?.Name}/{place.Name}{point}{state}: {says}".TrimEnd();
    }
}
