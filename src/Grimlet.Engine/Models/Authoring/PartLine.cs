/*
 * Splits a model line into a shape, positional values, options and a bone, and checks them against
 * the table of shapes. ReadAll takes each item of a list; a group's children are read by the same
 * path before the group itself is made. Only the number of values and the names of options are
 * checked here. The values stay text, so that ModelBuilder can roll their ranges and look up their
 * colours while it builds.
 */
namespace Grimlet.Engine;

/// <summary>One line of a model: a shape, its values in order, then options, flags and an <c>@bone</c> in any order.</summary>
internal sealed class PartLine
{
    /// <summary>
    /// Accepted on every shape. On a use line whatever is not listed here counts as a colour, so a
    /// name added here can no longer be handed over as one.
    /// </summary>
    private static readonly string[] s_commonOptions =
        ["turn", "size", "chance", "mirror", "mirrorz", "repeat", "around", "aroundz", "to", "edge", "every", "scatter", "room"];

    /// <summary>
    /// Words that count as options without an equals sign; any other bare word becomes a value. The
    /// shape or the common options must still allow the flag.
    /// </summary>
    private static readonly string[] s_flags = ["mirror", "mirrorz", "flat", "up"];

    /// <summary>For each shape, its values (a last one in brackets may be left out) and its own options.</summary>
    private static readonly Dictionary<string, (string Values, string Options)> s_shapes = new()
    {
        ["box"] = ("AT SIZE COLOR", "taper lean bevel flat"),
        ["ball"] = ("AT RADIUS COLOR", "sides rings"),
        ["cyl"] = ("AT RADIUS HEIGHT COLOR", "sides"),
        ["limb"] = ("FROM TO RADIUS COLOR", "sides"),
        ["lathe"] = ("AT PROFILE COLOR", "sides"),
        ["slab"] = ("AT OUTLINE WIDTH COLOR", ""),
        ["plate"] = ("AT OUTLINE COLOR", "up"),
        ["quad"] = ("AT SIZE COLOR", "up"),
        ["disc"] = ("AT RADIUS COLOR", "sides rough up"),
        ["floor"] = ("AT SIZE COLOR", "tile gap vary"),
        ["stripe"] = ("FROM TO WIDTH COLOR", "dash"),
        ["blot"] = ("AT RADIUS COLOR", "sides rough"),
        ["crack"] = ("AT LENGTH COLOR", ""),
        ["socket"] = ("NAME AT", ""),
        ["solid"] = ("AT SIZE", "height"),
        ["clear"] = ("AT SIZE", ""),
        ["glow"] = ("AT RADIUS COLOR", "strength"),
        ["use"] = ("MODEL [AT]", ""),
        ["group"] = ("[AT]", ""),
    };

    private readonly List<string> _values = [];
    /// <summary>
    /// Kept in written order, repeats included; a flag has an empty value.
    /// </summary>
    private readonly List<(string Name, string Value)> _options = [];

    private PartLine(ContentNode source, string text, IReadOnlyList<PartLine> children)
    {
        Source = source;
        Children = children;
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Shape = words.FirstOrDefault() ?? "";
        foreach (string word in words.Skip(1))
        {
            if (word[0] == '@')
                Bone = word[1..];
            else if (word.Split('=', 2) is [var name, var value])
                _options.Add((name, value));
            else if (s_flags.Contains(word))
                _options.Add((word, ""));
            else
                _values.Add(word);
        }

        Validate();
    }

    public ContentNode Source { get; }

    public string Shape { get; }

    public string? Bone { get; }

    public IReadOnlyList<string> Values => _values;

    public IReadOnlyList<(string Name, string Value)> Options => _options;

    public IReadOnlyList<PartLine> Children { get; }

    /// <summary>The text of the point that the part stands at.</summary>
    public string At => _values.ElementAtOrDefault(Shape is "use" or "socket" ? 1 : 0) ?? "0,0,0";

    /// <summary>The colours that a <c>use</c> line hands to its model.</summary>
    public IEnumerable<(string Name, string Value)> Colors => _options.Where(option => !s_commonOptions.Contains(option.Name));

    public static List<PartLine> ReadAll(ContentNode list) => [.. list.Items.Select(Read)];

    /// <summary>
    /// The first of several options with the same name wins. Null means absent, while a flag gives
    /// empty text, so test for null or use Has.
    /// </summary>
    public string? Option(string name)
    {
        foreach (var option in _options)
        {
            if (option.Name == name)
                return option.Value;
        }

        return null;
    }

    public bool Has(string name) => Option(name) != null;

    private static PartLine Read(ContentNode item)
    {
        if (!item.IsMap)
            return new PartLine(item, item.AsText(), []);

        var entries = item.Entries.ToList();
        // The key is the group's whole line, such as "group 0,1,0 turn=90", so only its start is
        // compared. A key such as "groups" gets past this and is refused by Validate as an unknown
        // shape.
        if (entries.Count != 1 || !entries[0].Key.StartsWith("group", StringComparison.Ordinal))
            throw item.Error("only a group ends with a colon and has parts below it");
        return new PartLine(item, entries[0].Key, ReadAll(entries[0].Value));
    }

    private void Validate()
    {
        if (!s_shapes.TryGetValue(Shape, out var shape))
            throw Source.Error($"'{Shape}' is no shape; there are {string.Join(", ", s_shapes.Keys)}");

        int most = shape.Values.Split(' ').Length;
        // "MODEL [AT]" allows one or two values and "[AT]" none or one. Only the last may be in
        // brackets, since just one is taken off.
        int least = shape.Values.EndsWith(']') ? most - 1 : most;
        if (_values.Count < least || _values.Count > most)
            throw Source.Error($"write '{Shape} {shape.Values}', with no space inside a value and no # before a colour");

        // The other options of a use line are colours of a model that is not known yet; AddUsed
        // checks them once it has found the model.
        if (Shape == "use")
            return;

        // Colors here means every option that is not a common one, whatever the shape, so these
        // must be in the shape's own list.
        foreach (var (name, _) in Colors)
        {
            if (!shape.Options.Split(' ').Contains(name))
                throw Source.Error($"a {Shape} has no option '{name}'; it has {shape.Options} {string.Join(' ', s_commonOptions)}");
        }
    }
}
