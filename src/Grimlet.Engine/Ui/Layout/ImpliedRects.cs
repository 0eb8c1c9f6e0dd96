namespace Grimlet.Engine;

/// <summary>
/// Gives a rectangle to each plain node of a template that stands between widgets, so that a bare group takes part in layout.
/// </summary>
internal static class ImpliedRects
{
    public static void AddTo(NodeDesign root)
    {
        foreach (var node in root.SelfAndDescendants())
        {
            if (node.Parent is { } parent && IsWidget(parent) && !IsWidget(node) && node.SelfAndDescendants().Any(IsWidget))
            {
                // In a layout it fits its children; anywhere else they are anchored as if to its parent.
                string size = parent.Get(typeof(Layout)) is null ? "fill" : "fit";
                node.GetOrAdd(nameof(UiRect), typeof(UiRect), node.Location)
                    .Set(new ContentEntry("Lengths", ContentNode.Scalar(size, node.Location), node.Location));
            }
        }
    }

    private static bool IsWidget(NodeDesign node) => node.Get(typeof(UiRect)) is not null;
}
