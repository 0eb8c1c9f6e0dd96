/*
 * Fills variables into a YAML tree by walking down its lists and maps to the text, in keys as well
 * as values. Nodes are immutable, so changed branches are built anew and text without a $ is
 * reused. Inserted values are not searched again, so a variable that mentions another is not
 * expanded further.
 */
using System.Text.RegularExpressions;

namespace Grimlet.Engine;

public sealed partial class ContentNode
{
    /// <summary>
    /// Replaces $name and ${name} throughout. A value that is only a variable becomes that variable's value, whatever its shape;
    /// text that mentions a null variable becomes null. Unknown names are left alone.
    /// </summary>
    public ContentNode Substitute(IReadOnlyDictionary<string, ContentNode> variables)
    {
        if (variables.Count == 0)
            return this;

        return Kind switch
        {
            ContentKind.Scalar => SubstituteText(_text!, variables),
            ContentKind.List => List(Items.Select(item => item.Substitute(variables)), Location),
            ContentKind.Map => Map(Entries.Select(entry => SubstituteEntry(entry, variables)), Location),
            _ => this,
        };
    }

    private static ContentEntry SubstituteEntry(ContentEntry entry, IReadOnlyDictionary<string, ContentNode> variables)
    {
        // A key has to stay text, so one that comes out as null, a list or a map becomes empty.
        string key = entry.Key.Contains('$') ? Scalar(entry.Key, entry.Location).Substitute(variables)._text ?? "" : entry.Key;
        return new ContentEntry(key, entry.Value.Substitute(variables), entry.Location);
    }

    private ContentNode SubstituteText(string text, IReadOnlyDictionary<string, ContentNode> variables)
    {
        if (!text.Contains('$'))
            return this;
        // The whole rest of the text is tried as a name first: "$tier_sword" finds a variable
        // tier_sword here, while the pattern below would read only $tier and keep "_sword".
        if (text[0] == '$' && variables.TryGetValue(text[1..], out var whole))
            return whole;

        bool unset = false;
        string replaced = Variable().Replace(text, match =>
        {
            if (!variables.TryGetValue(match.Groups["name"].Value, out var value))
                return match.Value;
            // One null variable makes the whole text null, even if others in it have values.
            unset |= value.IsNull;
            return value.IsNull ? "" : value.AsText();
        });
        return unset ? Null(Location) : Scalar(replaced, Location);
    }

    [GeneratedRegex(@"\$(\{(?<name>\w+)\}|(?<name>[A-Za-z][A-Za-z0-9]*))")]
    private static partial Regex Variable();
}
