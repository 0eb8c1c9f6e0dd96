/*
 * Copies a tree in two passes that share _copies. CopyTree first makes every node and component
 * and records each original's twin; only then does Clone copy member values, so a reference finds
 * its twin even if that lies later in the tree. Enter comes last, so create calls meet finished
 * values.
 */
namespace Grimlet.Engine;

/// <summary>Copies one live tree.</summary>
internal sealed class NodeCloner
{
    private readonly Dictionary<SceneObject, SceneObject> _copies = [];
    private readonly List<Component> _originals = [];

    public Node Clone(Node original, Node? parent)
    {
        var copy = CopyTree(original, null);
        foreach (var component in _originals)
        {
            var (reflected, twin) = (component.Reflected, _copies[component]);
            foreach (var member in reflected.Tunables.All.Concat(reflected.Bindings.Select(binding => binding.Member)))
                member.Set(twin, CopyValue(member.Get(component)));
        }

        copy.Enter(parent);
        return copy;
    }

    private Node CopyTree(Node original, Node? parent)
    {
        // The top copy gets no parent here, so the tree stays out of the scene until Enter.
        var copy = new Node(original.Name, parent, original.Active)
        {
            Tag = original.Tag,
            Layer = original.Layer,
            LocalPosition = original.LocalPosition,
            LocalRotation = original.LocalRotation,
            LocalScale = original.LocalScale,
        };
        _copies[original] = copy;
        foreach (var component in original.Components)
        {
            _copies[component] = copy.Attach(component.Reflected);
            _originals.Add(component);
        }

        foreach (var child in original.Children)
            CopyTree(child, copy);
        return copy;
    }

    /// <summary>
    /// A target without an entry in _copies lies outside the tree, and the twin keeps pointing at
    /// it.
    /// </summary>
    private object? CopyValue(object? value) => value is SceneObject target
        ? _copies.GetValueOrDefault(target, target)
        : Containers.Copy(value, CopyValue);
}
