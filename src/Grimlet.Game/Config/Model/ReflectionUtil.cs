using System.Reflection;
using System.Runtime.CompilerServices;

namespace Grimlet.Game;

/// <summary>Reaches into records by names that are known only at run time, as the wide tables of weapons and talents need.</summary>
public static class ReflectionUtil
{
    /// <summary>The column of exactly that name; null or 0 when there is no such column or no record.</summary>
    public static TValue? GetValueByProperty<TRecord, TValue>(string propertyName, TRecord? instance) where TRecord : TableRecord =>
        instance is null ? default : instance.Column<TValue>(propertyName);

    /// <summary>A copy that shares nothing with the original but texts. The original must not refer back to itself.</summary>
    public static T DeepCopyByReflection<T>(T obj) => (T)Copy(obj)!;

    private static object? Copy(object? original)
    {
        if (original is null or string or ValueType)
            return original;

        if (original is Array items)
        {
            var copies = (Array)items.Clone();
            for (int i = 0; i < items.Length; i++)
                copies.SetValue(Copy(items.GetValue(i)), i);
            return copies;
        }

        const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        object copy = RuntimeHelpers.GetUninitializedObject(original.GetType());
        for (var type = original.GetType(); type is not null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(OwnFields))
                field.SetValue(copy, Copy(field.GetValue(original)));
        }

        return copy;
    }
}
