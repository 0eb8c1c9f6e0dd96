/*
 * Expands each family, a definition with an "each" entry, into one definition per member.
 * AddFamily gets the members from Matches for a pattern with a star and from Members otherwise,
 * then substitutes their variables into the family's name and body. Members may look up another
 * family, so _families has to be filled before AddFamilies runs. A ContentException ends only the
 * family that raised it.
 */
using System.Text.RegularExpressions;

namespace Grimlet.Engine;

public sealed partial class DefinitionIndex
{
    private const string Each = "each";

    private readonly Dictionary<string, Definition> _families = new(StringComparer.OrdinalIgnoreCase);

    private static bool IsFamily(string name) => name.Contains('$');

    private void AddFamilies(ContentLibrary content)
    {
        foreach (var (name, family) in _families)
        {
            try
            {
                AddFamily(name, family, content);
            }
            catch (ContentException fault)
            {
                // Members are added one at a time, so those that came before the fault stay
                // defined.
                _faults.Add(fault);
            }
        }
    }

    /// <summary>A member that only follows from other content gives way to one that was written before.</summary>
    private void AddFamily(string family, Definition definition, ContentLibrary content)
    {
        var body = definition.Node.Value;
        var each = body.Require(Each);
        bool follows = each.IsScalar && each.AsText().Contains('*');
        foreach (var member in follows ? Matches(each, content) : Members(each))
        {
            var name = member with { Key = "name", Value = ContentNode.Scalar(member.Key, member.Location) };
            // A member "wolf: {speed: 2}" sets $name to wolf and $speed to 2; "wolf: 2" sets $name
            // to wolf and $value to 2.
            var values = member.Value.IsMap ? member.Value.Entries : [member with { Key = "value" }];
            var variables = values.Prepend(name).ToDictionary(entry => entry.Key, entry => entry.Value);
            string path = ContentNode.Scalar(family, member.Location).Substitute(variables).AsText();
            // Substitution into the body waits until the node is first read, whereas the path is
            // needed now as the key.
            var node = new Lazy<ContentNode>(() => body.Without(Each).Substitute(variables));
            // TryAdd keeps the definition that is already there; the clash is a fault only for
            // members that were listed outright.
            if (!_definitions.TryAdd(path, new Definition(member.Location, node)) && !follows)
                _faults.Add(new ContentException(member.Location, $"'{path}' is already defined at {LocationOf(path)}"));
        }
    }

    /// <summary>Each member's name and value: from a map, a list, a range "1..12", or the name of another family.</summary>
    private IEnumerable<ContentEntry> Members(ContentNode each)
    {
        if (each.IsMap)
            return each.Entries;
        // Only a family whose own "each" is not a scalar is followed, which keeps two families
        // that name each other from recursing forever.
        if (each.IsScalar && _families.GetValueOrDefault(each.AsText())?.Node.Value[Each] is { IsScalar: false } shared)
            return Members(shared);

        // "1..3" gives 1, 2 and 3. Any other scalar, "3..1" included, falls through to Items,
        // which throws for it.
        var items = each.IsScalar && each.AsText().Split("..") is [var from, var to] && int.TryParse(from, out int first)
            && int.TryParse(to, out int last) && last >= first
            ? Enumerable.Range(first, last - first + 1).Select(number => ContentNode.Scalar($"{number}", each.Location))
            : each.Items;
        return items.Select(item => new ContentEntry(item.AsText(), item, item.Location));
    }

    /// <summary>What the star stands for in each name that a pattern such as "models/pets/pet_*" finds in its folder or file.</summary>
    private static IEnumerable<ContentEntry> Matches(ContentNode pattern, ContentLibrary content)
    {
        string text = pattern.AsText();
        string place = text[..Math.Max(text.LastIndexOf('/'), 0)];
        // For "models/pets/pet_*" the place is models/pets: a file of that name is preferred, and
        // the folder is searched only without one.
        var files = content.Exists(place + Extension) ? [place + Extension] : content.Files(place, Extension);
        // Escape turns the star into \*, which is then swapped for a group: "pet_*" becomes
        // ^pet_(.+)$, so pet_cat yields cat, and pet_ alone does not match.
        var name = new Regex($"^{Regex.Escape(text[(place.Length + 1)..]).Replace(@"\*", "(.+)")}$");
        var found = new DefinitionIndex(content, files).Names.Select(each => name.Match(each)).Where(match => match.Success).ToList();
        return found.Count > 0
            ? found.Select(match => match.Groups[1].Value)
                .Select(member => new ContentEntry(member, ContentNode.Scalar(member, pattern.Location), pattern.Location))
            : throw pattern.Error($"nothing in '{place}' has such a name; write a folder or file of the content, as in models/pets/pet_*");
    }
}
