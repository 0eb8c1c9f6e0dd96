using System.Globalization;

namespace Grimlet.Engine;

/// <summary>The shapes that a piece of YAML can have.</summary>
public enum ContentKind
{
    Null,
    Scalar,
    List,
    Map,
}

/// <summary>One entry of a map; the location is the key's.</summary>
public readonly record struct ContentEntry(string Key, ContentNode Value, SourceLocation Location)
{
    public ContentException Error(string reason) => new(Location, reason);
}

/// <summary>
/// An immutable YAML value that remembers its file and line. Reading it as the wrong thing throws a <see cref="ContentException"/>.
/// </summary>
public sealed partial class ContentNode
{
    private readonly string? _text;
    private readonly IReadOnlyList<ContentNode>? _items;
    private readonly IReadOnlyList<ContentEntry>? _entries;

    private ContentNode(ContentKind kind, SourceLocation location, string? text = null, IReadOnlyList<ContentNode>? items = null,
        IReadOnlyList<ContentEntry>? entries = null)
    {
        Kind = kind;
        Location = location;
        _text = text;
        _items = items;
        _entries = entries;
    }

    public ContentKind Kind { get; }

    public SourceLocation Location { get; }

    public bool IsNull => Kind == ContentKind.Null;

    public bool IsScalar => Kind == ContentKind.Scalar;

    public bool IsList => Kind == ContentKind.List;

    public bool IsMap => Kind == ContentKind.Map;

    /// <summary>The items of a list; a null value has none.</summary>
    public IReadOnlyList<ContentNode> Items => _items ?? (IsNull ? [] : throw Error($"expected a list, found {this}"));

    /// <summary>The entries of a map in written order; a null value has none.</summary>
    public IReadOnlyList<ContentEntry> Entries => _entries ?? (IsNull ? [] : throw Error($"expected a map, found {this}"));

    /// <summary>The value under a key; none when it is absent or null.</summary>
    public ContentNode? this[string key]
    {
        get
        {
            foreach (var entry in Entries)
            {
                if (entry.Key == key)
                    return entry.Value.IsNull ? null : entry.Value;
            }
            return null;
        }
    }

    public static ContentNode Null(SourceLocation location) => new(ContentKind.Null, location);

    public static ContentNode Scalar(string text, SourceLocation location) => new(ContentKind.Scalar, location, text);

    public static ContentNode List(IEnumerable<ContentNode> items, SourceLocation location) =>
        new(ContentKind.List, location, items: [.. items]);

    public static ContentNode Map(IEnumerable<ContentEntry> entries, SourceLocation location) =>
        new(ContentKind.Map, location, entries: [.. entries]);

    public ContentException Error(string reason) => new(Location, reason);

    public ContentNode Require(string key) => this[key] ?? throw Error($"'{key}' is missing");

    /// <summary>Rejects any key of this map but those given.</summary>
    public void AllowOnly(params string[] keys)
    {
        foreach (var entry in Entries)
        {
            if (!keys.Contains(entry.Key))
                throw entry.Error($"unknown key '{entry.Key}'; expected one of: {string.Join(", ", keys)}");
        }
    }

    public string AsText() => _text ?? throw Error($"expected a single value, found {this}");

    /// <summary>A number, or arithmetic on numbers such as "2*0.4+1".</summary>
    public double AsDouble() =>
        double.TryParse(AsText(), NumberStyles.Float, CultureInfo.InvariantCulture, out double value)
            || Arithmetic.TryEvaluate(AsText(), out value)
            ? value
            : throw Error($"expected a number, found {this}");

    public float AsFloat() => (float)AsDouble();

    public int AsInt()
    {
        double value = AsDouble();
        return value == (int)value ? (int)value : throw Error($"expected a whole number, found {this}");
    }

    public bool AsBool() => bool.TryParse(AsText(), out bool value) ? value : throw Error($"expected true or false, found {this}");

    /// <summary>[x, y], or one number for both.</summary>
    public Vector2 AsVector2() => IsScalar ? new Vector2(AsFloat())
        : Items.Count == 2 ? new Vector2(Items[0].AsFloat(), Items[1].AsFloat())
        : throw Error("expected [x, y]");

    /// <summary>[x, y, z], [x, y] with z 0, or one number for all three.</summary>
    public Vector3 AsVector3() => IsScalar ? new Vector3(AsFloat())
        : Items.Count is 2 or 3 ? new Vector3(Items[0].AsFloat(), Items[1].AsFloat(), Items.Count == 3 ? Items[2].AsFloat() : 0f)
        : throw Error("expected [x, y, z]");

    /// <summary>Four numbers, or one for all.</summary>
    public Vector4 AsVector4() => IsScalar ? new Vector4(AsFloat())
        : Items.Count == 4 ? new Vector4(Items[0].AsFloat(), Items[1].AsFloat(), Items[2].AsFloat(), Items[3].AsFloat())
        : throw Error("expected four numbers");

    /// <summary>Reads this as any type that <see cref="ValueReader"/> knows.</summary>
    public T As<T>(ContentLibrary content) => (T)new ValueReader(content).Read(this, typeof(T))!;

    /// <summary>This map with another's entries laid over it, key by key.</summary>
    public ContentNode OverlaidWith(ContentNode other) =>
        Map(Entries.Where(mine => other.Entries.All(theirs => theirs.Key != mine.Key)).Concat(other.Entries), other.Location);

    public ContentNode Without(params string[] keys) => Map(Entries.Where(entry => !keys.Contains(entry.Key)), Location);

    public override string ToString() => Kind switch
    {
        ContentKind.Scalar => $"'{_text}'",
        ContentKind.List => "a list",
        ContentKind.Map => "a map",
        _ => "nothing",
    };
}
