/*
 * Reads the theme's text styles once, in the constructor, and then hands them out by name,
 * whatever the case. The order of the section matters, because its first style becomes the
 * default.
 */
namespace Grimlet.Engine;

/// <summary>The "text" section of the theme.</summary>
public sealed class TextStyles : IContentCatalog
{
    private readonly OrderedDictionary<string, TextStyle> _styles = new(StringComparer.OrdinalIgnoreCase);

    public TextStyles(ContentLibrary content)
    {
        // All styles share this one outline colour, as an entry has no key to set its own.
        var ink = content.Theme.TryColor("ui_ink", out var color) ? color : Color.Black;
        foreach (var (name, style, _) in content.Theme.Section("text")?.Entries ?? [])
        {
            style.AllowOnly("size", "color", "foot", "weight", "outline", "outlineScale", "tracking", "capitals");
            _styles[name] = new TextStyle(style.Require("size").AsFloat(), style.Require("color").As<Color>(content))
            {
                FootColor = style["foot"]?.As<Color>(content),
                Weight = style["weight"]?.As<FontWeight>(content) ?? FontWeight.Black,
                Outline = style["outline"]?.AsBool() ?? false,
                OutlineScale = style["outlineScale"]?.AsFloat() ?? 1,
                OutlineColor = ink,
                Tracking = style["tracking"]?.AsFloat() ?? 0,
                Capitals = style["capitals"]?.AsBool() ?? false,
            };
        }

        // A theme with no styles still gets a usable default.
        Default = _styles.Values.FirstOrDefault() ?? new TextStyle(36, Color.White);
    }

    public TextStyle Default { get; }

    public TextStyle this[string name] => _styles[name];

    /// <summary>
    /// Unlike the indexer, which fails with a plain missing-key exception, this raises the error
    /// through the content node and lists the names that exist.
    /// </summary>
    public TextStyle Require(ContentNode name) =>
        _styles.GetValueOrDefault(name.AsText()) ?? throw name.Error($"{name} is not a text style: {string.Join(", ", _styles.Keys)}");

    public void Check(ContentReport report)
    {
        // The constructor has already read every style.
    }
}
