/*
 * Turns a sheet definition or an SVG file into a `Sprite`. `Read` has `Expand` fill in parameters
 * and merge the definitions linked by `use`, then has `ReadArt` turn the remaining keys into art
 * and takes the settings from the same merged body. Sprites named by layers come from the catalog,
 * which calls this reader in turn, so reading is recursive. `Parse` ties faults in shapes, colours
 * and SVG text to their place in the content.
 */
using System.Text.RegularExpressions;
using System.Xml;
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>Builds a sprite from its definition in a sheet.</summary>
internal sealed partial class SpriteReader(SpriteCatalog catalog)
{
    /// <summary>The side and the outline of an icon, which is what a definition describes unless it says otherwise.</summary>
    private const float IconSide = 64;

    private const float IconOutline = 3.2f;
    private const int DeepestUse = 16;

    public static Sprite FromFile(string path, string file, ContentLibrary content)
    {
        var art = Parse(new SourceLocation(file, 1), () => new SvgArt(WithThemeColors(content.ReadText(file), content.Theme)));
        return new Sprite(path, art.Size, [art]);
    }

    public static Dictionary<string, ContentNode> Variables(ContentNode map) =>
        map.Entries.ToDictionary(entry => entry.Key, entry => entry.Value);

    /// <summary>
    /// A `disabled` that names this very path is dropped, because the catalog would refuse it as a
    /// sprite that contains itself while this one is being built.
    /// </summary>
    public Sprite Read(string path, ContentNode definition)
    {
        // A bare name is an alias: the sprite it names is returned itself, with its own path.
        if (definition.IsScalar)
            return catalog.Require(definition);

        var body = Expand(definition, null, 0);
        var size = body["size"]?.AsVector2() ?? new Vector2(IconSide);
        return new Sprite(path, size, [.. body.Entries.Where(entry => !entry.Value.IsNull).SelectMany(entry => ReadArt(entry, body, size))])
        {
            Border = body["slice"]?.As<Insets>(catalog.Content) ?? default,
            Soft = body["soft"]?.AsBool() ?? false,
            LargestSide = body["detail"]?.AsInt() ?? (body["soft"]?.AsBool() == true ? Sprite.LargestSoftSide : Sprite.LargestSharpSide),
            Pressed = body["pressed"]?.As<Sprite>(catalog.Content),
            Disabled = body["disabled"] is { } disabled && disabled.AsText() != path ? catalog.Require(disabled) : null,
        };
    }

    /// <summary>
    /// Only format and XML faults gain a location here; other exceptions pass through unchanged.
    /// </summary>
    private static T Parse<T>(SourceLocation location, Func<T> parse)
    {
        try
        {
            return parse();
        }
        catch (Exception fault) when (fault is FormatException or XmlException)
        {
            throw new ContentException(location, fault.Message);
        }
    }

    /// <summary>
    /// Works on the raw text before the SVG is parsed, so `${ui_ink}` may stand anywhere in it. An
    /// unknown role throws a FormatException, which is why callers run this inside `Parse`.
    /// </summary>
    private static string WithThemeColors(string markup, Theme theme) => Role().Replace(markup, match =>
        theme.TryColor(match.Groups[1].Value, out var color) ? color.ToHex() : throw new FormatException($"{match} is not a colour"));

    [GeneratedRegex(@"\$\{(\w+)\}")]
    private static partial Regex Role();

    /// <summary>What one key of a definition paints. Keys paint in the order in which they are written.</summary>
    private IEnumerable<ISpriteArt> ReadArt(ContentEntry entry, ContentNode body, Vector2 size) => entry.Key switch
    {
        "shapes" => [ReadShapes(entry.Value, size, body["outline"]?.AsFloat() ?? IconOutline)],
        "svg" => [Parse(entry.Location, () => SvgArt.FromBody(WithThemeColors(entry.Value.AsText(), catalog.Content.Theme), size))],
        "layers" => entry.Value.Items.Select(ReadLayer),
        "model" => [ModelArt.Read(entry.Value, body["view"], catalog.Content)],
        "view" or "size" or "slice" or "soft" or "detail" or "outline" or "pressed" or "disabled" => [],
        _ => throw entry.Error($"'{entry.Key}' is not a key of a sprite"),
    };

    /// <summary>Works in the parameters, and the definition that this one builds on.</summary>
    private ContentNode Expand(ContentNode definition, ContentNode? arguments, int depth)
    {
        // The first definition has depth 0, so 16 steps of `use` pass and the 17th throws. The
        // catalog's own check cannot catch such a loop, since this method fetches definitions and
        // not sprites.
        if (depth > DeepestUse)
            throw definition.Error("the sprite is built on itself");

        var parameters = definition["params"] ?? ContentNode.Map([], definition.Location);
        // An argument must be declared in `params`; the values there serve as defaults for those
        // not given.
        arguments?.AllowOnly([.. parameters.Entries.Select(entry => entry.Key)]);
        var body = definition.Without("params").Substitute(Variables(arguments is null ? parameters : parameters.OverlaidWith(arguments)));
        if (body["use"] is not { } use)
            return body;

        // Only a definition from a sheet can be built on, not an SVG file.
        var basis = catalog.Definition(use.AsText()) ?? throw use.Error($"there is no sprite {use} to build on");
        // `with` has already been through substitution, so a parameter can be handed down the
        // chain.
        return Expand(basis, body["with"], depth + 1).OverlaidWith(body.Without("use", "with"));
    }

    private ShapeArt ReadShapes(ContentNode lines, Vector2 size, float outline) => new(
        [.. lines.Items.Select(line => Parse(line.Location, () => new SpriteShape(line.AsText(), size, ThemeColor)))],
        ThemeColor("ui_ink") ?? SKColors.Black,
        outline);

    private LayerArt ReadLayer(ContentNode layer)
    {
        if (layer.IsScalar)
            return new LayerArt(catalog.Require(layer));

        layer.AllowOnly("sprite", "with", "at", "size", "turn", "flip", "alpha", "dye");
        var name = layer.Require("sprite");
        // A layer with arguments gets a sprite of its own, read from a made-up definition that
        // holds just `use` and `with`. It is not stored in the catalog, because its look depends
        // on the arguments.
        var sprite = layer["with"] is { } arguments
            ? Read(name.AsText(), ContentNode.Map([new("use", name, name.Location), new("with", arguments, name.Location)], name.Location))
            : catalog.Require(name);
        return new LayerArt(sprite)
        {
            At = layer["at"]?.AsVector2(),
            Size = layer["size"]?.AsVector2(),
            Turn = layer["turn"]?.AsFloat() ?? 0,
            Flip = layer["flip"]?.AsBool() ?? false,
            Alpha = layer["alpha"]?.AsFloat() ?? 1,
            Dye = layer["dye"] is { } dye ? Parse(dye.Location, () => ShapePaint.ParseColor(dye.AsText(), ThemeColor)) : null,
        };
    }

    /// <summary>
    /// An unknown role yields null and the caller decides: `ui_ink` falls back to black.
    /// </summary>
    private SKColor? ThemeColor(string role) =>
        catalog.Content.Theme.TryColor(role, out var color) ? (SKColor)new SKColorF(color.R, color.G, color.B, color.A) : null;
}
