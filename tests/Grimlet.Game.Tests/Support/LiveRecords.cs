using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Grimlet.Game.Tests;

/// <summary>The player's records as they lie in memory: every field of them, whether or not the saves know of it.</summary>
public static class LiveRecords
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The text of each progress manager's record, by the name of its save file.</summary>
    public static Dictionary<string, string> Of(SystemMgr managers) =>
        managers.ProgressManagers.ToDictionary(manager => manager.FileName, manager => TextOf(RecordOf(manager)));

    public static object RecordOf(IDataMgr manager) => manager.GetType().GetMethod("GetData")!.Invoke(manager, null)!;

    public static string TextOf(object? value) => value switch
    {
        null => "none",
        string text => $"\"{text}\"",
        IEnumerable entries => $"[{string.Join(", ", entries.Cast<object?>().Select(TextOf))}]",
        _ when IsPlain(value.GetType()) => Convert.ToString(value, CultureInfo.InvariantCulture)!,
        _ => $"{{{string.Join(", ", value.GetType().GetFields(Own).Select(field => $"{field.Name}: {TextOf(field.GetValue(value))}"))}}}",
    };

    /// <summary>A value of a type that differs from another one in every field, and has an entry in every list and map.</summary>
    public static object Other(Type type, object? than = null)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return than + "x";
        if (type == typeof(bool))
            return than is not true;
        if (IsPlain(type))
            return type.IsEnum ? Enum.ToObject(type, Convert.ToInt32(than) + 1) : Convert.ChangeType(Convert.ToDouble(than) + 1, type);

        if (type.GetElementType() is { } element)
        {
            var entries = Array.CreateInstance(element, 1);
            entries.SetValue(Other(element), 0);
            return entries;
        }

        object made = Activator.CreateInstance(type)!;
        if (made is IEnumerable)
            type.GetMethod("Add", type.GenericTypeArguments)!.Invoke(made, [.. type.GenericTypeArguments.Select(entry => Other(entry))]);
        else
            Array.ForEach(type.GetFields(Own), field => field.SetValue(made, Other(field.FieldType, field.GetValue(made))));
        return made;
    }

    private static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum;
}
