using System.Globalization;

namespace Grimlet.Engine;

/// <summary>The role names of theme.yaml: colours, and whatever other sections the UI keeps there.</summary>
public sealed class Theme : IContentCatalog
{
    private readonly ContentNode _root;
    private readonly Dictionary<string, Color> _colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Engine.Color.White,
        ["black"] = Engine.Color.Black,
        ["clear"] = Engine.Color.Clear,
    };

    public Theme(ContentLibrary content)
    {
        _root = content.ReadYaml("theme.yaml");
        foreach (var (name, value, _) in _root["colors"]?.Entries ?? [])
            _colors[name] = TryColor(value.AsText(), out var color) ? color : throw value.Error($"{value} is not a colour");
    }

    /// <summary>A top-level section of the theme file, or none.</summary>
    public ContentNode? Section(string name) => _root[name];

    /// <summary>The colour of a role; see <see cref="TryColor"/>.</summary>
    public Color Color(string role) => TryColor(role, out var color) ? color : throw _root.Error($"the theme has no colour '{role}'");

    /// <summary>Reads a role name or RRGGBB[AA], optionally followed by "*0.8" to shade it and "/0.5" for its alpha.</summary>
    public bool TryColor(string text, out Color color)
    {
        int cut = text.AsSpan().LastIndexOfAny('*', '/');
        if (cut < 0)
            return _colors.TryGetValue(text, out color) || Engine.Color.TryParse(text, out color);

        if (!TryColor(text[..cut], out color) || !float.TryParse(text.AsSpan(cut + 1), CultureInfo.InvariantCulture, out float amount))
            return false;
        color = text[cut] == '*' ? color.Shaded(amount) : color.WithAlpha(amount);
        return true;
    }

    public void Check(ContentReport report)
    {
        // The constructor has already read every colour.
    }
}
