/*
 * Of builds one description per component class by reflection and keeps it, so that tunables,
 * bindings, required components and overridden callbacks are not searched for again with each
 * instance. Construct makes a component and hands it this description, whose Hooks are checked in
 * Component.Call before a callback runs.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Grimlet.Engine;

/// <summary>The callbacks of a component; each is named after its method.</summary>
[Flags]
internal enum Hook
{
    Create = 1 << 0,
    Enable = 1 << 1,
    Start = 1 << 2,
    FixedStep = 1 << 3,
    Update = 1 << 4,
    LateUpdate = 1 << 5,
    Disable = 1 << 6,
    Destroy = 1 << 7,
    FocusChanged = 1 << 8,
    Quit = 1 << 9,
    PoseChanged = 1 << 10,
    ParentChanged = 1 << 11,
    ChildrenChanged = 1 << 12,
    LayerChanged = 1 << 13,
}

/// <summary>What reflection has to say about one component class, worked out once.</summary>
internal sealed class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> s_known = new();

    private ComponentType(Type type)
    {
        Type = type;
        Tunables = MemberSet.OfTunables(type);
        Bindings =
            [.. MemberSet.MembersOf(type).Where(info => info.IsDefined(typeof(BindAttribute), false)).Select(info => new Binding(info))];
        Required = [.. type.GetCustomAttributes<RequiresAttribute>().Select(attribute => attribute.Component)];
        foreach (var hook in Enum.GetValues<Hook>())
        {
            Type[] parameters = hook == Hook.FocusChanged ? [typeof(bool)] : [];
            // The lookup finds the most derived version, so a declaring class other than Component
            // means an override: a class with its own OnUpdate gets Hook.Update, which is 16.
            if (type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic, parameters)?.DeclaringType != typeof(Component))
                Hooks |= hook;
        }
    }

    public Type Type { get; }

    /// <summary>The callbacks that the class overrides.</summary>
    public Hook Hooks { get; }

    public MemberSet Tunables { get; }

    public Binding[] Bindings { get; }

    public Type[] Required { get; }

    public static ComponentType Of(Type type) => s_known.GetOrAdd(type, static key => new ComponentType(key));

    /// <summary>
    /// Reflected is set only after the constructor has run, so a component's constructor cannot
    /// rely on it.
    /// </summary>
    public Component Construct()
    {
        var component = (Component)Activator.CreateInstance(Type, nonPublic: true)!;
        component.Reflected = this;
        return component;
    }
}
