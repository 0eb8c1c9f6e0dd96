/*
 * Turns a tree of node designs into steps that can be replayed for each instance. The constructor
 * gives each node and component a slot, then plans bindings and written fields as assignments that
 * name their owner by slot. Instantiate makes the objects in the same slot order, runs the
 * assignments against the full array and only then lets the root enter its parent. References that
 * lead nowhere and required bindings that are not met throw during planning, before an object is
 * made.
 */
namespace Grimlet.Engine;

/// <summary>
/// A template made ready to stamp out: values converted and references resolved once, so that an instance only assigns them.
/// </summary>
internal sealed class TemplatePlan
{
    private readonly ContentLibrary _content;
    private readonly NodeStep[] _nodes;
    private readonly List<Assignment> _assignments = [];
    /// <summary>
    /// Slots already found for written paths; planning fills it, so that the reads made for each
    /// instance skip the search.
    /// </summary>
    private readonly Dictionary<(NodeDesign Owner, ContentNode Path, Type Target), int> _references = [];

    /// <summary>Where each node and component design lies in the array of objects that an instance makes.</summary>
    private readonly Dictionary<object, int> _slots = [];

    public TemplatePlan(NodeDesign root, ContentLibrary content)
    {
        _content = content;
        Root = root;
        var designs = root.SelfAndDescendants().ToList();
        foreach (var design in designs)
        {
            // Count is read before the entry is added, so a root with two components takes slots
            // 0, 1 and 2, and its first child 3. Instantiate counts in this order too; if the two
            // differed, assignments would reach the wrong objects.
            _slots[design] = _slots.Count;
            design.Components.ForEach(component => _slots[component] = _slots.Count);
        }

        _nodes = [.. designs.Select(design => new NodeStep(
            design,
            design.Parent is null ? -1 : _slots[design.Parent],
            Maths.Euler(design.Euler),
            [.. design.Components.Select(component => ComponentType.Of(component.Type))]))];
        // Needs all slots to be known, since a component may refer to a node that comes later.
        foreach (var design in designs)
            design.Components.ForEach(component => PlanComponent(design, component));
    }

    public NodeDesign Root { get; }

    public Node Instantiate(Node? parent, Action<Node>? prepare)
    {
        var objects = new SceneObject[_slots.Count];
        int slot = 0;
        foreach (var (design, parentSlot, rotation, components) in _nodes)
        {
            var above = parentSlot < 0 ? null : (Node)objects[parentSlot];
            var node = new Node(design.Name, above, design.Active)
            {
                Tag = design.Tag,
                Layer = design.Layer ?? (above ?? parent)?.Layer ?? 0,
                LocalPosition = design.Position,
                LocalRotation = rotation,
                LocalScale = design.Scale,
            };
            objects[slot++] = node;
            foreach (var type in components)
                objects[slot++] = node.Attach(type);
        }

        // Waits until the array is full, because a value may be an object made after its owner.
        foreach (var (owner, member, value) in _assignments)
            member.Set(objects[owner], value(objects));

        var root = (Node)objects[0];
        prepare?.Invoke(root);
        root.Enter(parent);
        return root;
    }

    private void PlanComponent(NodeDesign node, ComponentDesign component)
    {
        foreach (var binding in ComponentType.Of(component.Type).Bindings)
        {
            // A written field replaces the binding of the same member, so even a required binding
            // is not looked up then.
            if (component.Fields.All(field => field.Member.Info != binding.Member.Info))
                PlanBinding(node, component, binding);
        }

        foreach (var (member, written) in component.Fields)
            _assignments.Add(new Assignment(_slots[component], member, PlanValue(node, written, member.Type)));
    }

    private void PlanBinding(NodeDesign node, ComponentDesign component, Binding binding)
    {
        int[] slots = [.. binding.FindNodes(node).Select(found => SlotOf(found, binding.Target))];
        // One found node without the target fails the whole binding; an optional binding then
        // leaves its member unassigned.
        if (slots.Length > 0 && !slots.Contains(-1))
        {
            _assignments.Add(
                new Assignment(_slots[component], binding.Member, objects => binding.Pack(Array.ConvertAll(slots, slot => objects[slot]))));
        }
        else if (!binding.Optional)
        {
            throw new ContentException(node.Location, $"{component.Type.Name} on '{node.Name}' needs {binding}");
        }
    }

    private Func<SceneObject[], object?> PlanValue(NodeDesign node, ContentNode written, Type type)
    {
        var reader = new ReferenceReader(this, node, null);
        // A trial read without objects, which checks the value and shows whether it holds
        // references. If so, it is read again for each instance; if not, this result is reused,
        // with containers copied so that instances do not share one.
        object? value = reader.Read(written, type);
        if (reader.MetReference)
            return objects => new ReferenceReader(this, node, objects).Read(written, type);
        return Containers.IsContainer(value) ? _ => Containers.Copy(value, static item => item) : _ => value;
    }

    private int SlotOf(NodeDesign node, Type target)
    {
        if (target == typeof(Node))
            return _slots[node];
        // The component may sit on a node below; the first one met counts, and -1 means there is
        // none.
        var component = node.SelfAndDescendants().Select(below => below.Get(target)).FirstOrDefault(found => found is not null);
        return component is null ? -1 : _slots[component];
    }

    /// <summary>The object that a written path names: sought below the node first, then below each ancestor in turn.</summary>
    private int Resolve(NodeDesign from, ContentNode path, Type target)
    {
        for (var scope = from; scope is not null; scope = scope.Parent)
        {
            // The nearest scope with a match decides: if the found node lacks the target, this
            // throws instead of looking further up.
            if ((scope.Search(path.AsText()) ?? (scope.Name == path.AsText() ? scope : null)) is { } found)
                return SlotOf(found, target) is >= 0 and var slot ? slot : throw path.Error($"the node {path} has no {target.Name}");
        }
        throw path.Error($"there is no node {path} in this template");
    }

    private readonly record struct NodeStep(NodeDesign Design, int ParentSlot, Quaternion Rotation, ComponentType[] Components);

    private readonly record struct Assignment(int Owner, Member Member, Func<SceneObject[], object?> Value);

    /// <summary>Reads values that may point at nodes and components; without objects it only verifies them.</summary>
    private sealed class ReferenceReader(TemplatePlan plan, NodeDesign owner, SceneObject[]? objects) : ValueReader(plan._content)
    {
        public bool MetReference { get; private set; }

        public override object? Read(ContentNode node, Type type)
        {
            if (node.IsNull || !type.IsSubclassOf(typeof(SceneObject)))
                return base.Read(node, type);

            MetReference = true;
            if (!plan._references.TryGetValue((owner, node, type), out int slot))
                plan._references[(owner, node, type)] = slot = plan.Resolve(owner, node, type);
            return objects?[slot];
        }
    }
}
