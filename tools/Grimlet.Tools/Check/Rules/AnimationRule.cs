/*
 * Walks through all nodes of the usable templates and checks the animator and the socket on each.
 * The two checks report a wrong name by throwing an error made from the value that holds it, and
 * Check runs each of them inside its own Try. Both use ModelOn to find the model that a node's
 * renderer names.
 */
namespace Grimlet.Tools;

/// <summary>What a template's animators and sockets name must exist: the nodes that clips move, the first state, the bone.</summary>
public sealed class AnimationRule : ICheckRule
{
    public void Check(ContentLibrary content, ContentReport report)
    {
        foreach (var node in content.Catalog<TemplateCatalog>().Usable.SelectMany(template => template.Design.SelfAndDescendants()))
        {
            report.Try(() => CheckAnimator(node, content, report));
            report.Try(() => CheckSocket(node, content));
        }
    }

    private static void CheckAnimator(NodeDesign node, ContentLibrary content, ContentReport report)
    {
        if (node.Get(typeof(Animator)) is not { } animator)
            return;

        var clips = animator[nameof(Animator.Clips)]?.As<NodeClips>(content);
        foreach (var clip in clips?.All ?? [])
            clip.Check(node, report);

        // A state may come from the animator's own clips or from the rig of a model on this node
        // or below it, so it is a fault only if both lack it. Without clips, the models alone
        // decide.
        if (animator[nameof(Animator.DefaultState)] is { } state && clips?.Find(state.AsText()) == null
            && node.SelfAndDescendants().All(each => ModelOn(each, content)?.Rig?.FindClip(state.AsText()) == null))
        {
            throw state.Error($"neither the animator's clips nor a model below it has a state {state}");
        }
    }

    private static void CheckSocket(NodeDesign node, ContentLibrary content)
    {
        if (node.Get(typeof(Socket))?[nameof(Socket.Name)] is not { } name)
            return;

        // The search starts at the parent, so a renderer on the socket's own node does not count,
        // and the nearest one above wins. With no renderer above, or one that names no model,
        // there is nothing to compare with and the socket passes.
        var owner = node.Parent;
        while (owner != null && owner.Get(typeof(ModelRenderer)) == null)
            owner = owner.Parent;

        if (owner != null && ModelOn(owner, content) is { } model && !model.TryGetSocket(name.AsText(), out _))
            throw name.Error($"the model '{model}' has no socket or bone {name}; its sockets are: {string.Join(", ", model.Sockets.Keys)}");
    }

    /// <summary>
    /// Null if the node has no renderer or its design does not set a model.
    /// </summary>
    private static Model? ModelOn(NodeDesign node, ContentLibrary content) =>
        node.Get(typeof(ModelRenderer))?[nameof(ModelRenderer.Model)]?.As<Model>(content);
}
