using System.Collections.Concurrent;

namespace Grimlet.Engine;

/// <summary>One kind of content. An implementation has a constructor that takes the <see cref="ContentLibrary"/>.</summary>
public interface IContentCatalog
{
    /// <summary>Loads everything of this kind and reports what is wrong with it.</summary>
    void Check(ContentReport report);
}

/// <summary>A type that content can write as a value: a colour, a curve, the path of a sprite.</summary>
public interface IContentValue<TSelf>
{
    static abstract TSelf Read(ContentNode node, ContentLibrary content);
}

/// <summary>The content folder and what has been loaded from it. It never changes, so successive games share one.</summary>
public sealed class ContentLibrary
{
    private const string ThemeFile = "theme.yaml";

    private static readonly Lazy<ContentLibrary> s_shippedLibrary = new(() => new ContentLibrary(FindShippedFolder()));

    private readonly SortedDictionary<string, Func<string>> _files;
    private readonly ConcurrentDictionary<Type, Lazy<object>> _catalogs = new();

    public ContentLibrary(string folder)
        : this(folder, Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Select(file =>
            KeyValuePair.Create<string, Func<string>>(Path.GetRelativePath(folder, file).Replace('\\', '/'), () => File.ReadAllText(file))))
    {
    }

    private ContentLibrary(string folder, IEnumerable<KeyValuePair<string, Func<string>>> files)
    {
        Folder = folder;
        _files = new SortedDictionary<string, Func<string>>(StringComparer.OrdinalIgnoreCase);
        foreach (var (path, read) in files)
            _files[path] = read;
    }

    /// <summary>The game's own content: beside the program, or in the source tree above it.</summary>
    public static ContentLibrary Shipped => s_shippedLibrary.Value;

    /// <summary>A library without files, to add some to with <see cref="With"/>.</summary>
    public static ContentLibrary Empty => new("", []);

    public string Folder { get; }

    public Theme Theme => Catalog<Theme>();

    /// <summary>A fresh library with files added or replaced in memory.</summary>
    public ContentLibrary With(params (string Path, string Text)[] files) =>
        new(Folder, _files.Concat(files.Select(file => KeyValuePair.Create<string, Func<string>>(file.Path, () => file.Text))));

    /// <summary>The catalog of one kind of content, made on first use.</summary>
    public T Catalog<T>() where T : class, IContentCatalog => (T)Catalog(typeof(T));

    public IContentCatalog Catalog(Type type) =>
        (IContentCatalog)_catalogs.GetOrAdd(type, static (kind, content) => new Lazy<object>(() => Construct(kind, content)), this).Value;

    /// <summary>The files below a folder, at any depth, in name order.</summary>
    public IEnumerable<string> Files(string folder, string extension) => _files.Keys.Where(path =>
        path.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase) && path.EndsWith(extension, StringComparison.OrdinalIgnoreCase));

    public bool Exists(string path) => _files.ContainsKey(path);

    public string ReadText(string path) =>
        _files.TryGetValue(path, out var read) ? read() : throw new ContentException(new SourceLocation(path, 1), "the file is missing");

    /// <summary>Parses a whole YAML file; a missing one reads as nothing.</summary>
    public ContentNode ReadYaml(string path) => YamlReader.Parse(Exists(path) ? ReadText(path) : "", path);

    private static object Construct(Type catalog, ContentLibrary content) =>
        catalog.GetConstructor([typeof(ContentLibrary)])!.Invoke(System.Reflection.BindingFlags.DoNotWrapExceptions, null, [content], null);

    private static string FindShippedFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            string content = Path.Combine(folder.FullName, "content");
            if (File.Exists(Path.Combine(content, ThemeFile)))
                return content;
        }
        throw new ContentException(new SourceLocation(ThemeFile, 1), $"no content folder at or above {AppContext.BaseDirectory}");
    }
}
