namespace Grimlet.Engine;

/// <summary>Marks a field or property that templates can set and that a clone copies.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class TunableAttribute : Attribute;

/// <summary>A tunable that a template can also set as a lower-case key of the node, which adds the component if it is missing.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NodeKeyAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}

/// <summary>
/// Points a member at the descendant of its own name, or at <paramref name="path"/> ("." is the component's node), before OnCreate.
/// A component-typed member takes that component from the node or, failing that, from below it. An array takes Name1, Name2, ...
/// A nullable member is optional; any other is an error in a template that lacks the node.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BindAttribute(string? path = null) : Attribute
{
    public string? Path { get; } = path;
}

/// <summary>Names a component that is added first wherever this one is added without it.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RequiresAttribute(Type component) : Attribute
{
    public Type Component { get; } = component;
}
