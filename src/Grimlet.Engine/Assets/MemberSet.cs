/*
 * Finds by reflection which members of a type content may set, and matches the keys of a map to
 * them. OfTunables and OfData differ in the members they let in, so each keeps its own cache, with
 * one set per type. ValueReader takes the data set and calls Require for each entry, which turns
 * an unknown key into an error at that entry.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Grimlet.Engine;

/// <summary>The members of a type that content can set, found by name whatever its case or private prefix.</summary>
public sealed class MemberSet
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, MemberSet> s_tunableSets = new();
    private static readonly ConcurrentDictionary<Type, MemberSet> s_dataSets = new();

    private readonly Type _type;

    private MemberSet(Type type, Func<MemberInfo, bool> include)
    {
        _type = type;
        All = [.. MembersOf(type).Where(include).Select(info => new Member(info))];
    }

    /// <summary>Base classes' members come first.</summary>
    public IReadOnlyList<Member> All { get; }

    /// <summary>The [Tunable] members of a component.</summary>
    public static MemberSet OfTunables(Type type) => s_tunableSets.GetOrAdd(type, static key => new MemberSet(key, IsTunable));

    /// <summary>The public writable and [Tunable] members of a plain class.</summary>
    public static MemberSet OfData(Type type) => s_dataSets.GetOrAdd(type, static key => new MemberSet(key, info =>
        info is FieldInfo { IsPublic: true } or PropertyInfo { SetMethod.IsPublic: true } || IsTunable(info)));

    /// <summary>
    /// An exact name wins over a loose match, where "Speed" also finds "_speed". Among equals the
    /// last is taken, and as base classes come first, that is the most derived one.
    /// </summary>
    public Member? Find(string name) =>
        All.LastOrDefault(member => member.Info.Name == name)
        ?? All.LastOrDefault(member => member.Name.Equals(Member.Bare(name), StringComparison.OrdinalIgnoreCase));

    public Member Require(ContentEntry entry) => Find(entry.Key)
        ?? throw entry.Error($"{_type.Name} has no field '{entry.Key}'; it has: {string.Join(", ", All.Select(member => member.Name))}");

    /// <summary>
    /// Reflection on a derived class leaves out the private fields of its bases, so each level is
    /// asked for only its own members, which also keeps inherited ones from appearing twice.
    /// </summary>
    internal static IEnumerable<MemberInfo> MembersOf(Type? type) =>
        type is null ? [] : MembersOf(type.BaseType).Concat(type.GetFields(Declared)).Concat(type.GetProperties(Declared));

    private static bool IsTunable(MemberInfo info) =>
        info.IsDefined(typeof(TunableAttribute), false) || info.IsDefined(typeof(NodeKeyAttribute), false);
}
