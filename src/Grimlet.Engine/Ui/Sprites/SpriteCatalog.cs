using System.Collections.Concurrent;

namespace Grimlet.Engine;

/// <summary>
/// Every sprite by its path: the definitions in the YAML sheets of <c>content/sprites</c>, the members of their families
/// (a name with <c>$name</c> in it and an <c>each</c>), and the SVG files there.
/// </summary>
public sealed class SpriteCatalog : IContentCatalog
{
    private const string Folder = "sprites";
    private const string SvgExtension = ".svg";

    private readonly DefinitionIndex _definitions;
    private readonly Dictionary<string, (string Family, ContentNode Variables)> _members = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<string, Sprite> _built = new(StringComparer.OrdinalIgnoreCase);
    private readonly Lock _gate = new();
    private readonly HashSet<string> _building = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<(SourceLocation Location, string Reason)> _faults = [];

    public SpriteCatalog(ContentLibrary content)
    {
        Content = content;
        _definitions = new DefinitionIndex(content, Folder);
        foreach (string family in _definitions.Names.Where(IsFamily))
        {
            try
            {
                AddFamily(family);
            }
            catch (ContentException fault)
            {
                _faults.Add((fault.Location, fault.Reason));
            }
        }
    }

    public ContentLibrary Content { get; }

    public IEnumerable<string> Paths => _definitions.Names.Where(name => !IsFamily(name)).Concat(_members.Keys)
        .Concat(Content.Files(Folder, SvgExtension).Select(file => file[(Folder.Length + 1)..^SvgExtension.Length]));

    public bool Contains(string path) => _definitions.Contains(path) || _members.ContainsKey(path) || Content.Exists(SvgFile(path));

    /// <summary>The sprite of that path, or none. Throws a <see cref="ContentException"/> when its definition is broken.</summary>
    public Sprite? Find(string path)
    {
        if (_built.TryGetValue(path, out var sprite) || !Contains(path))
        {
            return sprite;
        }

        lock (_gate)
        {
            return _built.GetValueOrDefault(path) ?? Build(path);
        }
    }

    public Sprite Require(ContentNode reference) => Find(reference.AsText()) ?? throw reference.Error($"there is no sprite {reference}");

    public void Check(ContentReport report)
    {
        _definitions.Check(report);
        _faults.ForEach(fault => report.Add(fault.Location, fault.Reason));
        foreach (string path in Paths)
        {
            report.Try(() => Find(path));
        }
    }

    /// <summary>A sprite's definition; for a member of a family, with the member's variables worked in.</summary>
    internal ContentNode? Definition(string path)
    {
        if (_definitions.Contains(path) || !_members.TryGetValue(path, out var member))
        {
            return _definitions.Find(path);
        }

        return _definitions.Find(member.Family)!.Without("each").Substitute(SpriteReader.Variables(member.Variables));
    }

    private static bool IsFamily(string name) => name.Contains('$');

    private static string SvgFile(string path) => $"{Folder}/{path}{SvgExtension}";

    private Sprite Build(string path)
    {
        if (Definition(path) is not { } definition)
        {
            return _built[path] = SpriteReader.FromFile(path, SvgFile(path), Content);
        }

        try
        {
            return _building.Add(path)
                ? _built[path] = new SpriteReader(this).Read(path, definition)
                : throw definition.Error($"the sprite '{path}' contains itself");
        }
        finally
        {
            _building.Remove(path);
        }
    }

    /// <summary>Each member's name and value: from a map, a list, a range "1..12", or the name of another family.</summary>
    private IEnumerable<ContentEntry> Members(ContentNode each)
    {
        if (each.IsMap)
        {
            return each.Entries;
        }

        if (each.IsScalar && _definitions.Find(each.AsText())?["each"] is { IsScalar: false } shared)
        {
            return Members(shared);
        }

        var items = each.IsScalar && each.AsText().Split("..") is [var from, var to] && int.TryParse(from, out int first)
            && int.TryParse(to, out int last) && last >= first
            ? Enumerable.Range(first, last - first + 1).Select(number => ContentNode.Scalar($"{number}", each.Location))
            : each.Items;
        return items.Select(item => new ContentEntry(item.AsText(), item, item.Location));
    }

    private void AddFamily(string family)
    {
        foreach (var member in Members(_definitions.Find(family)!.Require("each")))
        {
            var name = member with { Key = "name", Value = ContentNode.Scalar(member.Key, member.Location) };
            var values = member.Value.IsMap ? member.Value.Entries : [member with { Key = "value" }];
            var variables = ContentNode.Map([name, .. values], member.Location);
            string path = ContentNode.Scalar(family, member.Location).Substitute(SpriteReader.Variables(variables)).AsText();
            if (_definitions.Contains(path) || !_members.TryAdd(path, (family, variables)))
            {
                _faults.Add((member.Location, $"the sprite '{path}' is defined twice"));
            }
        }
    }
}
