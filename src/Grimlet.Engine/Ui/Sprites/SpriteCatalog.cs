/*
 * Finds sprites by path, building each on first request and keeping it in `_built`. `Find` is the
 * way in: it answers finished and unknown paths without the lock, and builds the rest under
 * `_gate`. Building goes through `SpriteReader`, which calls back into `Require` for the sprites
 * that a definition refers to, so one request can build a whole tree on one thread.
 */
using System.Collections.Concurrent;

namespace Grimlet.Engine;

/// <summary>
/// Every sprite by its path: the definitions in the YAML sheets of <c>content/sprites</c>, and the SVG files there.
/// </summary>
public sealed class SpriteCatalog(ContentLibrary content) : IContentCatalog
{
    private const string Folder = "sprites";
    private const string SvgExtension = ".svg";

    private readonly DefinitionIndex _definitions = new(content, Folder);
    private readonly ConcurrentDictionary<string, Sprite> _built = new(StringComparer.OrdinalIgnoreCase);
    private readonly Lock _gate = new();
    /// <summary>
    /// Paths under construction on the thread that holds `_gate`; meeting one again means that a
    /// sprite contains itself.
    /// </summary>
    private readonly HashSet<string> _building = new(StringComparer.OrdinalIgnoreCase);

    public ContentLibrary Content { get; } = content;

    /// <summary>
    /// The slice cuts folder and extension, so "sprites/ui/coin.svg" is listed as "ui/coin".
    /// </summary>
    public IEnumerable<string> Paths => _definitions.Names
        .Concat(Content.Files(Folder, SvgExtension).Select(file => file[(Folder.Length + 1)..^SvgExtension.Length]));

    public bool Contains(string path) => _definitions.Contains(path) || Content.Exists(SvgFile(path));

    /// <summary>The sprite of that path, or none. Throws a <see cref="ContentException"/> when its definition is broken.</summary>
    public Sprite? Find(string path)
    {
        if (_built.TryGetValue(path, out var sprite) || !Contains(path))
            return sprite;

        // The lock is reentrant, as nested sprites need, and the second lookup catches a sprite
        // that another thread finished during the wait.
        lock (_gate)
            return _built.GetValueOrDefault(path) ?? Build(path);
    }

    public Sprite Require(ContentNode reference) => Find(reference.AsText()) ?? throw reference.Error($"there is no sprite {reference}");

    public void Check(ContentReport report)
    {
        _definitions.Check(report);
        foreach (string path in Paths)
            report.Try(() => Find(path));
    }

    internal ContentNode? Definition(string path) => _definitions.Find(path);

    private static string SvgFile(string path) => $"{Folder}/{path}{SvgExtension}";

    private Sprite Build(string path)
    {
        // A definition wins over an SVG file of the same path.
        if (Definition(path) is not { } definition)
            return _built[path] = SpriteReader.FromFile(path, SvgFile(path), Content);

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
}
