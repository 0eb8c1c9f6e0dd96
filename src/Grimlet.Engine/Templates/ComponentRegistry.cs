using System.Reflection;

namespace Grimlet.Engine;

/// <summary>
/// Finds component classes by the names that templates use: those of the engine and of every loaded assembly built on it.
/// </summary>
public static class ComponentRegistry
{
    private static readonly Lock s_gate = new();
    private static readonly HashSet<Assembly> s_scanned = [];
    private static readonly Dictionary<string, Type> s_byName = [];
    private static readonly Dictionary<string, Member> s_byNodeKey = [];

    /// <summary>Makes sure that an assembly is loaded and its components are known.</summary>
    public static void Register(Assembly assembly)
    {
        lock (s_gate)
        {
            if (!s_scanned.Add(assembly))
                return;

            foreach (var type in assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Component))))
            {
                // A class of the game may share its name with one of the engine, and then wins, as it does in C#.
                if (!type.IsAbstract && (assembly != typeof(Component).Assembly || !s_byName.ContainsKey(type.Name)))
                    s_byName[type.Name] = type;
                if (assembly == typeof(Component).Assembly)
                    RegisterNodeKeys(type);
            }
        }
    }

    public static Type? Find(string name)
    {
        lock (s_gate)
        {
            if (!s_byName.ContainsKey(name))
                ScanLoadedAssemblies();
            return s_byName.GetValueOrDefault(name);
        }
    }

    /// <summary>The tunable that a lower-case node key stands for. Only the engine's components have such keys.</summary>
    internal static Member? FindNodeKey(string key)
    {
        Register(typeof(Component).Assembly);
        lock (s_gate)
            return s_byNodeKey.GetValueOrDefault(key);
    }

    private static void RegisterNodeKeys(Type type)
    {
        foreach (var member in MemberSet.OfTunables(type).All)
        {
            if (member.Info.GetCustomAttribute<NodeKeyAttribute>() is { } attribute)
                s_byNodeKey[attribute.Key] = member;
        }
    }

    private static void ScanLoadedAssemblies()
    {
        var engine = typeof(Component).Assembly;
        Register(engine);
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => !assembly.IsDynamic && !s_scanned.Contains(assembly)))
        {
            if (assembly.GetReferencedAssemblies().Any(reference => reference.Name == engine.GetName().Name))
                Register(assembly);
            s_scanned.Add(assembly);
        }
    }
}
