/*
 * Gives a field and a property the same way to be read and set, so that ValueReader can fill an
 * object from MemberSet's list without asking which kind it has. Only those two kinds fit: any
 * other member fails in the constructor, on the cast to PropertyInfo.
 */
using System.Reflection;

namespace Grimlet.Engine;

/// <summary>A field or property that content can set.</summary>
public sealed class Member(MemberInfo info)
{
    /// <summary>
    /// A getter's or setter's own exception reaches the caller as thrown, not inside a
    /// TargetInvocationException.
    /// </summary>
    private const BindingFlags Unwrapped = BindingFlags.DoNotWrapExceptions;

    public MemberInfo Info { get; } = info;

    /// <summary>The name without the "m_" or "_" of a private field.</summary>
    public string Name { get; } = Bare(info.Name);

    public Type Type { get; } = info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType;

    public object? Get(object owner) =>
        Info is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)Info).GetValue(owner, Unwrapped, null, null, null);

    public void Set(object owner, object? value)
    {
        if (Info is FieldInfo field)
            field.SetValue(owner, value);
        else
            ((PropertyInfo)Info).SetValue(owner, value, Unwrapped, null, null, null);
    }

    /// <summary>
    /// "m_speed" and "_speed" both become "speed".
    /// </summary>
    internal static string Bare(string name) => name.StartsWith("m_", StringComparison.Ordinal) ? name[2..] : name.TrimStart('_');
}
