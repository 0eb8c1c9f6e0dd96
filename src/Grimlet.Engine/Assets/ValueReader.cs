/*
 * Converts a content node into an object of the type asked for. Read tries its cases in order, and
 * the array, dictionary and object readers call it again for each part, so an override of Read
 * also applies to those nested values. ReadFields goes straight to the object step, so a type that
 * has a reader of its own can still be filled from its map. Readers are cached by type for all
 * instances and therefore get the content library as an argument.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Grimlet.Engine;

/// <summary>
/// Converts content into values: numbers, text, enums, vectors, any <see cref="IContentValue{TSelf}"/>, arrays, lists and dictionaries of
/// those, and plain classes or structs, whose public and [Tunable] members are set from a map.
/// </summary>
public class ValueReader(ContentLibrary content)
{
    private const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// A null entry records that a type has no reader of its own, so the search by reflection is
    /// not repeated.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Func<ContentNode, ContentLibrary, object?>?> s_readers = new()
    {
        [typeof(string)] = (node, _) => node.AsText(),
        [typeof(bool)] = (node, _) => node.AsBool(),
        [typeof(int)] = (node, _) => node.AsInt(),
        [typeof(long)] = (node, _) => (long)node.AsDouble(),
        [typeof(float)] = (node, _) => node.AsFloat(),
        [typeof(double)] = (node, _) => node.AsDouble(),
        [typeof(Vector2)] = (node, _) => node.AsVector2(),
        [typeof(Vector3)] = (node, _) => node.AsVector3(),
        [typeof(Vector4)] = (node, _) => node.AsVector4(),
        [typeof(ContentNode)] = (node, _) => node,
    };

    public virtual object? Read(ContentNode node, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Reached for empty items of lists and dictionaries; ReadObject skips its empty entries
        // before calling Read.
        if (node.IsNull)
            return type.IsValueType ? Activator.CreateInstance(type) : null;
        if (s_readers.GetOrAdd(type, FindOwnReader) is { } reader)
            return reader(node, content);
        if (type.IsEnum)
            return ReadEnum(node, type);
        if (type.IsArray)
            return ReadArray(node, type.GetElementType()!);

        // Only these exact generic types are recognised. An IReadOnlyList is really an array, and
        // a List is copied from one.
        var generic = type.IsGenericType ? type.GetGenericTypeDefinition() : null;
        if (generic == typeof(IReadOnlyList<>))
            return ReadArray(node, type.GenericTypeArguments[0]);
        if (generic == typeof(List<>))
            return Activator.CreateInstance(type, ReadArray(node, type.GenericTypeArguments[0]));
        return generic == typeof(Dictionary<,>) ? ReadDictionary(node, type) : ReadObject(node, type);
    }

    /// <summary>Sets a new object's members from a map: for the definition of an asset that other content refers to by name.</summary>
    public T ReadFields<T>(ContentNode node) => (T)ReadObject(node, typeof(T));

    /// <summary>
    /// A static interface method can only be called through a type parameter, so ReadOwn is closed
    /// over the type once and kept as a delegate.
    /// </summary>
    private static Func<ContentNode, ContentLibrary, object?>? FindOwnReader(Type type) =>
        type.IsAssignableTo(typeof(IContentValue<>).MakeGenericType(type))
            ? typeof(ValueReader).GetMethod(nameof(ReadOwn), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(type)
                .CreateDelegate<Func<ContentNode, ContentLibrary, object?>>()
            : null;

    private static object? ReadOwn<T>(ContentNode node, ContentLibrary content) where T : IContentValue<T> => T.Read(node, content);

    private static object ReadEnum(ContentNode node, Type type)
    {
        // Enum.TryParse reads several names separated by commas, so the list [left-hand,
        // right-hand] becomes "lefthand,righthand" and matches LeftHand and RightHand, as case is
        // ignored.
        string text = node.IsList ? string.Join(',', node.Items.Select(item => item.AsText())) : node.AsText();
        return Enum.TryParse(type, text.Replace("-", ""), ignoreCase: true, out object? value)
            ? value
            : throw node.Error($"{node} is not one of: {string.Join(", ", Enum.GetNames(type))}");
    }

    private Array ReadArray(ContentNode node, Type element)
    {
        // A single value stands for a list of one.
        var items = node.IsList ? node.Items : [node];
        var array = Array.CreateInstance(element, items.Count);
        for (int i = 0; i < items.Count; i++)
            array.SetValue(Read(items[i], element), i);
        return array;
    }

    private IDictionary ReadDictionary(ContentNode node, Type type)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        // Keys are text in a map, so each is wrapped as a node and converted like a value. Two
        // spellings of one enum key, such as "left-hand" and "LeftHand", meet in the same entry,
        // and the later value wins.
        foreach (var (key, value, location) in node.Entries)
            map[Read(ContentNode.Scalar(key, location), type.GenericTypeArguments[0])!] = Read(value, type.GenericTypeArguments[1]);
        return map;
    }

    private object ReadObject(ContentNode node, Type type)
    {
        // A struct can be created without declaring a constructor; a class needs one without
        // parameters, though it may be private.
        if (type.IsAbstract || !type.IsValueType && type.GetConstructor(AnyInstance, Type.EmptyTypes) is null)
            throw node.Error($"a {type.Name} cannot be written in content");

        // Held as object, a struct stays in one box, so the setters below change it and not a
        // copy.
        object instance = Activator.CreateInstance(type, nonPublic: true)!;
        var members = MemberSet.OfData(type);
        foreach (var entry in node.Entries)
        {
            var member = members.Require(entry);
            // An empty value leaves what the constructor or initialiser set, but its key must
            // still name a member.
            if (!entry.Value.IsNull)
                member.Set(instance, Read(entry.Value, member.Type));
        }
        return instance;
    }
}
