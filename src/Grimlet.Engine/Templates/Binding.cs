using System.Reflection;

namespace Grimlet.Engine;

/// <summary>One [Bind] member of a component class.</summary>
internal sealed class Binding
{
    public Binding(MemberInfo info)
    {
        Member = new Member(info);
        Path = info.GetCustomAttribute<BindAttribute>()!.Path ?? Member.Name;
        Target = Member.Type.IsArray ? Member.Type.GetElementType()! : Member.Type;

        var context = new NullabilityInfoContext();
        var nullability = info is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)info);
        Optional = nullability.ReadState == NullabilityState.Nullable;
    }

    public Member Member { get; }

    public string Path { get; }

    /// <summary>Node, or the class or interface of a component.</summary>
    public Type Target { get; }

    public bool Optional { get; }

    /// <summary>The nodes that this binding names below <paramref name="owner"/>: one, or a numbered run for an array.</summary>
    public List<T> FindNodes<T>(T owner) where T : class, INamedTree<T>
    {
        if (!Member.Type.IsArray)
            return Search(owner, Path) is { } only ? [only] : [];

        var run = new List<T>();
        for (int number = Search(owner, Path + 0) is null ? 1 : 0; Search(owner, Path + number) is { } next; number++)
            run.Add(next);
        return run;
    }

    /// <summary>Packs the found targets as the member's value.</summary>
    public object? Pack(IReadOnlyList<object?> targets)
    {
        if (!Member.Type.IsArray)
            return targets.Count > 0 ? targets[0] : null;

        var array = Array.CreateInstance(Target, targets.Count);
        for (int i = 0; i < targets.Count; i++)
            array.SetValue(targets[i], i);
        return array;
    }

    /// <summary>Binds a component that was added to a live node.</summary>
    public void Apply(Component component)
    {
        var targets = FindNodes(component.Node)
            .Select(node => Target == typeof(Node)
                ? (object)node
                : node.SelfAndDescendants().Select(below => below.Get(Target)).FirstOrDefault(Liveness.IsAlive))
            .ToList();
        if (targets.Count > 0 && !targets.Contains(null))
            Member.Set(component, Pack(targets));
        else if (!Optional)
            Log.Error($"{component} needs {this}.");
    }

    public override string ToString() =>
        $"a child '{Path}{(Member.Type.IsArray ? "1" : "")}'{(Target == typeof(Node) ? "" : $" with a {Target.Name}")}";

    private static T? Search<T>(T owner, string path) where T : class, INamedTree<T> =>
        NamedTree.Search(owner, path) ?? NamedTree.Search(owner, path, StringComparison.OrdinalIgnoreCase);
}
