namespace Grimlet.Engine;

/// <summary>What live nodes and the nodes of a template have in common, so that both are searched by the same rules.</summary>
internal interface INamedTree<TSelf> where TSelf : class
{
    string Name { get; }

    TSelf? Parent { get; }

    IReadOnlyList<TSelf> Children { get; }
}

/// <summary>Walks and searches a tree by the names of its nodes.</summary>
internal static class NamedTree
{
    public static IEnumerable<T> Walk<T>(T root) where T : class, INamedTree<T>
    {
        var pending = new Stack<T>([root]);
        while (pending.TryPop(out var node))
        {
            yield return node;
            for (int i = node.Children.Count - 1; i >= 0; i--)
                pending.Push(node.Children[i]);
        }
    }

    /// <summary>Follows a path child by child.</summary>
    public static T? Follow<T>(T from, ReadOnlySpan<char> path) where T : class, INamedTree<T>
    {
        var node = from;
        foreach (var segment in path.Split('/'))
        {
            node = Step(node, path[segment]);
            if (node is null)
                break;
        }
        return node;
    }

    /// <summary>Follows a path whose names may each lie at any depth, shallowest first.</summary>
    public static T? Search<T>(T from, string path, StringComparison comparison = StringComparison.Ordinal) where T : class, INamedTree<T>
    {
        if (Follow(from, path) is { } exact)
            return exact;

        string[] names = path.Split('/', 2);
        if (names[0] is "." or "..")
            return names.Length > 1 && Step(from, names[0]) is { } start ? Search(start, names[1], comparison) : null;

        var pending = new Queue<T>(from.Children);
        while (pending.TryDequeue(out var node))
        {
            if (node.Name.Equals(names[0], comparison) && (names.Length == 1 ? node : Search(node, names[1], comparison)) is { } found)
                return found;
            for (int i = 0; i < node.Children.Count; i++)
                pending.Enqueue(node.Children[i]);
        }
        return null;
    }

    private static T? Step<T>(T from, ReadOnlySpan<char> name) where T : class, INamedTree<T>
    {
        if (name is ".")
            return from;
        if (name is "..")
            return from.Parent;

        for (int i = 0; i < from.Children.Count; i++)
        {
            if (name.SequenceEqual(from.Children[i].Name))
                return from.Children[i];
        }
        return null;
    }
}
