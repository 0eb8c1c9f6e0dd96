namespace Grimlet.Engine;

/// <summary>
/// One component of a <see cref="NodeDesign"/> and the values written for its tunables, in the order in which they are set.
/// </summary>
public sealed class ComponentDesign(string key, Type type, SourceLocation location)
{
    public string Key { get; } = key;

    public Type Type { get; } = type;

    public SourceLocation Location { get; } = location;

    public List<(Member Member, ContentNode Value)> Fields { get; } = [];

    /// <summary>The value written for a tunable, or none.</summary>
    public ContentNode? this[string name] =>
        Fields.Find(field => field.Member.Name.Equals(Member.Bare(name), StringComparison.OrdinalIgnoreCase)).Value;

    internal void Set(ContentEntry entry)
    {
        var member = MemberSet.OfTunables(Type).Require(entry);
        if (entry.Value.IsNull)
            return;
        Fields.RemoveAll(field => field.Member == member);
        Fields.Add((member, entry.Value));
    }
}
