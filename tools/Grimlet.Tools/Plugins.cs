using System.Reflection;

namespace Grimlet.Tools;

/// <summary>Finds verbs, check rules and the like by their type, so that no list of them has to be kept.</summary>
public static class Plugins
{
    /// <summary>Everything that can hold components and catalogs.</summary>
    public static readonly Assembly[] GameAssemblies =
        [.. new[] { "Grimlet.Engine", "Grimlet.Game", "Grimlet.Platform" }.Select(Assembly.Load)];

    /// <summary>One new instance of each such class in the tools, in name order.</summary>
    public static IEnumerable<T> All<T>() =>
        ClassesOf<T>(typeof(Plugins).Assembly).Select(type => (T)Activator.CreateInstance(type, nonPublic: true)!);

    public static IEnumerable<Type> ClassesOf<T>(params Assembly[] assemblies) => assemblies.SelectMany(assembly => assembly.GetTypes())
        .Where(type => type is { IsClass: true, IsAbstract: false, ContainsGenericParameters: false } && type.IsAssignableTo(typeof(T)))
        .OrderBy(type => type.Name, StringComparer.Ordinal);
}
