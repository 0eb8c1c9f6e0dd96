/*
 * Copy rebuilds a container one level deep and passes items that may be references through
 * copyItem, which decides whether they are shared or copied in turn; a value that is no container
 * comes back as it is.
 */
using System.Collections;

namespace Grimlet.Engine;

/// <summary>Gives each component its own arrays, lists and dictionaries; any other tunable value is shared.</summary>
internal static class Containers
{
    public static bool IsContainer(object? value) => value is IList or IDictionary;

    public static object? Copy(object? value, Func<object?, object?> copyItem)
    {
        switch (value)
        {
            case Array array:
                var arrayCopy = (Array)array.Clone();
                // Clone has already copied items of a value type, so an int[] skips the loop.
                for (int i = 0; i < array.Length && !array.GetType().GetElementType()!.IsValueType; i++)
                    arrayCopy.SetValue(copyItem(array.GetValue(i)), i);
                return arrayCopy;

            // A list type without a public parameterless constructor cannot be rebuilt this way
            // and goes on to the later cases.
            case IList list when list.GetType().GetConstructor(Type.EmptyTypes) is { } constructor:
                var listCopy = (IList)constructor.Invoke(null);
                foreach (object? item in list)
                    listCopy.Add(copyItem(item));
                return listCopy;

            case IDictionary map:
                var mapCopy = (IDictionary)Activator.CreateInstance(map.GetType())!;
                foreach (DictionaryEntry entry in map)
                    mapCopy[entry.Key] = copyItem(entry.Value);
                return mapCopy;

            default:
                return value;
        }
    }
}
