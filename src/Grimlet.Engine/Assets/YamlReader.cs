/*
 * Builds a tree of nodes from YamlDotNet's stream of events by recursive descent: ReadNode handles
 * one node, and ReadList and ReadMap call it until their end event. Parse makes a new reader for
 * each text, so an anchor is known only within the text that defines it. Only the first document
 * is read. Parser failures leave as ContentException with a line of the whole file.
 */
using YamlDotNet.Core;
using YamlDotNet.Core.Events;

namespace Grimlet.Engine;

/// <summary>Turns YAML text into <see cref="ContentNode"/>s.</summary>
public sealed class YamlReader
{
    private readonly Parser _parser;
    private readonly SourceLocation _start;
    private readonly Dictionary<AnchorName, ContentNode> _anchors = [];

    private YamlReader(string text, SourceLocation start)
    {
        _parser = new Parser(new StringReader(text));
        _start = start;
    }

    /// <summary>Parses text that begins at <paramref name="firstLine"/> of a file.</summary>
    public static ContentNode Parse(string text, string file, int firstLine = 1)
    {
        var reader = new YamlReader(text, new SourceLocation(file, firstLine));
        try
        {
            return reader.ReadDocument();
        }
        catch (YamlException fault)
        {
            throw new ContentException(reader.At(fault.Start), $"not valid YAML: {fault.Message}");
        }
        catch (InvalidOperationException)
        {
            // The scanner gives up this way on some unbalanced brackets.
            throw new ContentException(reader.At(reader._parser.Current?.End ?? Mark.Empty), "not valid YAML: a bracket is not closed");
        }
    }

    private ContentNode ReadDocument()
    {
        _parser.Consume<StreamStart>();
        // Text with nothing but blanks or comments has no document and counts as an empty value.
        if (!_parser.TryConsume<DocumentStart>(out _))
            return ContentNode.Null(_start);

        var root = ReadNode();
        _parser.Consume<DocumentEnd>();
        return root;
    }

    private ContentNode ReadNode()
    {
        // The alias yields the very node that was anchored, so its location is the anchor's.
        if (_parser.TryConsume<AnchorAlias>(out var alias))
        {
            return _anchors.GetValueOrDefault(alias.Value)
                ?? throw new ContentException(At(alias.Start), $"no anchor '{alias.Value}' in this definition");
        }

        var start = _parser.Consume<NodeEvent>();
        var location = At(start.Start);
        // Only unquoted text can mean null; a quoted "null" or "" falls to the next case and stays
        // text.
        var node = start switch
        {
            Scalar { Style: ScalarStyle.Plain, Value: "" or "~" or "null" } => ContentNode.Null(location),
            Scalar scalar => ContentNode.Scalar(scalar.Value, location),
            SequenceStart => ReadList(location),
            _ => ReadMap(location),
        };
        // Stored only when the node is complete, so an alias inside its own anchor is reported as
        // unknown and no node can contain itself.
        if (!start.Anchor.IsEmpty)
            _anchors[start.Anchor] = node;
        return node;
    }

    private ContentNode ReadList(SourceLocation location)
    {
        var items = new List<ContentNode>();
        while (!_parser.TryConsume<SequenceEnd>(out _))
            items.Add(ReadNode());
        return ContentNode.List(items, location);
    }

    private ContentNode ReadMap(SourceLocation location)
    {
        var entries = new List<ContentEntry>();
        // Case counts here, so "Speed" and "speed" are two keys.
        var keys = new HashSet<string>();
        while (!_parser.TryConsume<MappingEnd>(out _))
        {
            var key = ReadNode();
            if (!keys.Add(key.AsText()))
                throw key.Error($"the key {key} is written twice");
            entries.Add(new ContentEntry(key.AsText(), ReadNode(), key.Location));
        }
        return ContentNode.Map(entries, location);
    }

    private SourceLocation At(Mark mark) => _start with { Line = _start.Line + (int)mark.Line - 1 };
}
