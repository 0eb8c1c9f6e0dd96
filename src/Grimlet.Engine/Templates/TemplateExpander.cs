/*
 * Turns a template's content into a design tree by recursion. ExpandTemplate settles the parameter
 * values and substitutes them into the body, and ExpandNode expands the base named by "use"
 * through ExpandTemplate again, then applies the node's own entries on top, so the more derived
 * value wins. Children go back through ExpandNode, while patches apply entries to nodes that
 * already exist. The nesting depth is the only state shared between these calls.
 */
namespace Grimlet.Engine;

/// <summary>Works "use", parameters, "repeat", "if" and "patch" into a plain tree of <see cref="NodeDesign"/>s.</summary>
internal sealed class TemplateExpander(TemplateCatalog catalog)
{
    private const string Remove = "remove";

    /// <summary>A template may be nested in its own arguments, as a row within a row, so only sheer depth gives a loop away.</summary>
    private const int MaxDepth = 64;

    /// <summary>
    /// Counts the templates now being expanded inside one another, through bases and children
    /// alike; the 65th level throws.
    /// </summary>
    private int _depth;

    public NodeDesign Expand(string path)
    {
        var root = ExpandTemplate(ContentNode.Scalar(path, catalog.Definitions.LocationOf(path)), []);
        root.Location = catalog.Definitions.LocationOf(path);
        // Runs once on the finished tree; nested templates enter at ExpandTemplate and so skip it.
        ImpliedRects.AddTo(root);
        return root;
    }

    private NodeDesign ExpandTemplate(ContentNode reference, List<ContentEntry> arguments)
    {
        string path = reference.AsText();
        var definition = Definition(reference);
        var declared = definition["params"]?.Entries ?? [];
        // Filled in declared order, so a default may refer to parameters declared before it. The
        // last argument of a name wins.
        var values = new Dictionary<string, ContentNode>();
        foreach (var (name, fallback, _) in declared)
            values[name] = arguments.FindLast(argument => argument.Key == name).Value ?? fallback.Substitute(values);

        // These two keys describe the template, not the node, and would be rejected as unknown
        // node keys if they stayed.
        var body = definition.Without("params", "abstract").Substitute(values);
        if (++_depth > MaxDepth)
            throw reference.Error($"{reference} contains itself");
        var design = ExpandNode(body, arguments.FindAll(argument => !values.ContainsKey(argument.Key)));
        _depth--;

        // Replaces a name inherited from the base: "enemies/bat" becomes "bat". A name at the
        // place of use is applied later and still wins.
        if (body["name"] is null)
            design.Name = Template.NameOf(path);
        return design;
    }

    /// <param name="passedOn">Arguments that the template being expanded does not declare itself, and hands to its base.</param>
    private NodeDesign ExpandNode(ContentNode map, List<ContentEntry> passedOn)
    {
        var use = map["use"];
        var parameters = ParametersOf(use);
        // Passed-on arguments come last and so beat those in the template's own body. If B uses A
        // with speed 1, and a node uses B with speed 3, A gets 3.
        List<ContentEntry> arguments =
            [.. map["with"]?.Entries ?? [], .. map.Entries.Where(entry => parameters.Contains(entry.Key)), .. passedOn];
        foreach (var unknown in arguments.Where(argument => !parameters.Contains(argument.Key)))
            throw unknown.Error($"'{unknown.Key}' is not a parameter of {use}; it has: {string.Join(", ", parameters)}");

        // Arguments that are null are dropped, so the parameter keeps its default.
        var design = use is null
            ? new NodeDesign(map.Location)
            : ExpandTemplate(use, arguments.FindAll(argument => !argument.Value.IsNull));
        design.Location = map.Location;
        // A "name" entry always names the node, even where a parameter is also called that.
        Apply(
            design,
            map.Entries.Where(entry => entry.Key == "name" || entry.Key is not ("use" or "with") && !parameters.Contains(entry.Key)));
        return design;
    }

    private ContentNode Definition(ContentNode reference) =>
        catalog.Definitions.Find(reference.AsText()) ?? throw reference.Error($"there is no template {reference}");

    /// <summary>The parameters of a template and of its bases.</summary>
    private HashSet<string> ParametersOf(ContentNode? reference)
    {
        var names = new HashSet<string>();
        var visited = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        // The definitions are read before substitution, so a base may be named by a variable; the
        // walk stops there, as its value is not yet known.
        while (reference is not null && !reference.AsText().Contains('$'))
        {
            if (!visited.Add(reference.AsText()))
                throw reference.Error($"{reference} is built on itself");

            var definition = Definition(reference);
            names.UnionWith(definition["params"]?.Entries.Select(entry => entry.Key) ?? []);
            reference = definition["use"];
        }
        return names;
    }

    /// <summary>
    /// The sort is stable: entries keep their written order, except that shared shorthand keys wait
    /// until the components beside them exist. A "patch" written before "children" therefore cannot
    /// reach those children.
    /// </summary>
    private void Apply(NodeDesign design, IEnumerable<ContentEntry> entries)
    {
        // An empty key is one whose variable was left unset.
        foreach (var entry in entries.Where(entry => entry.Key.Length > 0).OrderBy(NeedsItsComponentFirst))
        {
            // A lower-case key also means a component if its value is a map and a class has that
            // name. Null leaves an inherited node key as it was.
            if (char.IsUpper(entry.Key[0]) || entry.Value.IsMap && ComponentRegistry.Find(entry.Key) is not null)
                ApplyComponent(design, entry);
            else if (!entry.Value.IsNull)
                ApplyNodeKey(design, entry);
        }
    }

    /// <summary>A key that several kinds of component share, such as "color", cannot say which of them to add.</summary>
    private static bool NeedsItsComponentFirst(ContentEntry entry) =>
        ComponentRegistry.FindNodeKey(entry.Key) is { Info.DeclaringType.IsAbstract: true };

    private static void ApplyComponent(NodeDesign design, ContentEntry entry)
    {
        // "Collider#2" finds the class Collider, but the whole key identifies the component, so
        // removing "Collider" leaves "Collider#2" in place.
        string name = entry.Key.Split('#')[0];
        var type = ComponentRegistry.Find(name) ?? throw entry.Error($"there is no component '{name}'");
        if (IsRemoval(entry.Value))
        {
            if (design.Components.RemoveAll(component => component.Key == entry.Key) == 0)
                throw entry.Error($"there is no {entry.Key} to remove");
            return;
        }

        // An inherited component is reused, so only the tunables written here change.
        var component = design.GetOrAdd(entry.Key, type, entry.Location);
        foreach (var field in entry.Value.Entries)
            component.Set(field);
    }

    private void ApplyNodeKey(NodeDesign design, ContentEntry entry)
    {
        var value = entry.Value;
        switch (entry.Key)
        {
            case "name": design.Name = value.AsText(); break;
            case "tag": design.Tag = value.AsText(); break;
            case "layer": design.Layer = catalog.Content.Catalog<Layers>().Read(value); break;
            case "active": design.Active = value.AsBool(); break;
            case "position": design.Position = value.AsVector3(); break;
            // A single number turns the node about the z axis.
            case "rotation": design.Euler = value.IsScalar ? new Vector3(0, 0, value.AsFloat()) : value.AsVector3(); break;
            case "scale": design.Scale = value is { IsList: true, Items.Count: 2 } ? value.AsVector2().WithZ(1f) : value.AsVector3(); break;
            case "children": AddChildren(design, value); break;
            case "patch": Patch(design, value); break;
            default: ApplyShorthand(design, entry); break;
        }
    }

    private static void ApplyShorthand(NodeDesign design, ContentEntry entry)
    {
        var member = ComponentRegistry.FindNodeKey(entry.Key)
            ?? throw entry.Error($"'{entry.Key}' is neither a key of a node nor a parameter");
        var type = member.Info.DeclaringType!;
        if (type.IsAbstract && design.Get(type) is null)
            throw entry.Error($"'{entry.Key}' needs a {type.Name} on its node");

        // Get also accepts subclasses, so the key sets an existing derived component before a new
        // one is added. An abstract type has passed the check above and is found here.
        var component = design.Get(type) ?? design.GetOrAdd(type.Name, type, entry.Location);
        component.Set(entry with { Key = member.Info.Name });
    }

    private void AddChildren(NodeDesign parent, ContentNode child)
    {
        if (!child.IsMap)
        {
            // Nested lists are spliced in, which is how a parameter supplies several children.
            foreach (var item in child.Items)
                AddChildren(parent, item);
        }
        else if (child.Entries.Any(entry => entry.Key == "repeat"))
        {
            // Repetition is handled before "if" and "unless", so that each copy's condition can
            // use the loop variables.
            foreach (var variables in Repetitions(child))
                AddChildren(parent, child.Without("repeat", "as").Substitute(variables));
        }
        else if (IsIncluded(child))
        {
            // The conditions are removed because they are not node keys. A child gets no passed-on
            // arguments; those go only to the base.
            parent.Add(ExpandNode(child.Without("if", "unless"), []));
        }
    }

    /// <summary>
    /// Yields the variables for each copy, counting from 1: "repeat" 3 gives i = 1, 2, 3. A list
    /// gives one copy per item, with the item as "item" and, if it is a map, its entries as
    /// variables too, which replace a counter of the same name.
    /// </summary>
    private static IEnumerable<Dictionary<string, ContentNode>> Repetitions(ContentNode child)
    {
        var repeat = child["repeat"];
        int count = repeat is null ? 0 : repeat.IsList ? repeat.Items.Count : repeat.AsInt();
        for (int i = 0; i < count; i++)
        {
            var variables =
                new Dictionary<string, ContentNode> { [child["as"]?.AsText() ?? "i"] = ContentNode.Scalar($"{i + 1}", child.Location) };
            if (repeat!.IsList)
            {
                variables["item"] = repeat.Items[i];
                foreach (var entry in repeat.Items[i].IsMap ? repeat.Items[i].Entries : [])
                    variables[entry.Key] = entry.Value;
            }
            yield return variables;
        }
    }

    /// <summary>
    /// With both keys present, both conditions must hold.
    /// </summary>
    private static bool IsIncluded(ContentNode child) => child.Entries.All(entry => entry.Key switch
    {
        "if" => IsSet(entry.Value),
        "unless" => !IsSet(entry.Value),
        _ => true,
    });

    /// <summary>
    /// Null, "false" and empty text count as unset; "0", lists and maps count as set.
    /// </summary>
    private static bool IsSet(ContentNode value) => !value.IsNull && !(value.IsScalar && value.AsText() is "false" or "");

    private static bool IsRemoval(ContentNode value) => value.IsScalar && value.AsText() == Remove;

    private void Patch(NodeDesign design, ContentNode patches)
    {
        foreach (var patch in patches.Entries)
        {
            // Searched afresh for each patch, so a later one sees the effects of earlier ones and
            // fails on a child they removed.
            var target = design.Search(patch.Key) ?? throw patch.Error($"there is no child '{patch.Key}' to patch");
            if (IsRemoval(patch.Value))
                target.Detach();
            else
                Apply(target, patch.Value.Entries);
        }
    }
}
