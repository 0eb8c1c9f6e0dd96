namespace Grimlet.Engine;

/// <summary>
/// The top-level keys of every YAML file in some folders, ignoring case. Files are only split here; a definition is parsed when it is
/// first asked for, which keeps start-up quick and confines a syntax error to its own definition. A name with <c>$name</c> in it stands
/// for a family of definitions.
/// </summary>
public sealed partial class DefinitionIndex
{
    private const string Extension = ".yaml";

    private readonly Dictionary<string, Definition> _definitions = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<ContentException> _faults = [];

    public DefinitionIndex(ContentLibrary content, params string[] folders)
        : this(content, folders.SelectMany(folder => content.Files(folder, Extension))) => AddFamilies(content);

    private DefinitionIndex(ContentLibrary content, IEnumerable<string> files)
    {
        foreach (string file in files)
            Split(file, content.ReadText(file));
    }

    /// <summary>Every name, in file order, and then the members of the families.</summary>
    public IEnumerable<string> Names => _definitions.Keys;

    public bool Contains(string name) => _definitions.ContainsKey(name);

    public ContentNode? Find(string name) => _definitions.GetValueOrDefault(name)?.Node.Value;

    public SourceLocation LocationOf(string name) => _definitions[name].Location;

    /// <summary>Reports names defined twice and text that belongs to no definition.</summary>
    public void Check(ContentReport report) => _faults.ForEach(fault => report.Add(fault.Location, fault.Reason));

    private void Split(string file, string text)
    {
        var starts = new List<(int Offset, int Line)>();
        for (int offset = 0, line = 1; offset < text.Length; line++)
        {
            int end = text.IndexOf('\n', offset) is >= 0 and var found ? found : text.Length;
            var trimmed = text.AsSpan(offset, end - offset).Trim();
            if (!trimmed.IsEmpty && trimmed[0] != '#')
            {
                if (text[offset] is not (' ' or '\t' or '-' or ']' or '}'))
                    starts.Add((offset, line));
                else if (starts.Count == 0)
                    _faults.Add(new ContentException(new SourceLocation(file, line), "expected a name at the start of the line"));
            }
            offset = end + 1;
        }

        for (int i = 0; i < starts.Count; i++)
        {
            Add(
                text[starts[i].Offset..(i + 1 < starts.Count ? starts[i + 1].Offset : text.Length)],
                new SourceLocation(file, starts[i].Line));
        }
    }

    private void Add(string text, SourceLocation location)
    {
        int colon = text.AsSpan().IndexOfAny(':', '\n');
        if (colon < 0 || text[colon] != ':')
        {
            _faults.Add(new ContentException(location, "expected a name followed by ':'"));
            return;
        }

        string name = text[..colon].Trim('"', '\'');
        var node = new Lazy<ContentNode>(() => YamlReader.Parse(text, location.File, location.Line).Entries[0].Value);
        var definitions = IsFamily(name) ? _families : _definitions;
        if (!definitions.TryAdd(name, new Definition(location, node)))
            _faults.Add(new ContentException(location, $"'{name}' is already defined at {definitions[name].Location}"));
    }

    private sealed record Definition(SourceLocation Location, Lazy<ContentNode> Node);
}
