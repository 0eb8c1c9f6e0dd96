/*
 * Maps the public writable properties that a record class itself declares to table columns, and
 * converts their cells between text and typed values by reflection. Of and Find both go through
 * LayoutOf, which builds a class's column array and name lookup on first use and caches them by
 * type. Format and Describe take their texts from Texts, while Parse goes through ParseValue,
 * which handles string, int, float and double, alone or as array elements.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Grimlet.Game;

/// <summary>One column of a record class, and the text form of its cells.</summary>
public sealed class TableColumn
{
    private const char ListSeparator = '|';
    /// <summary>
    /// A backslash and an n, two characters that stand in a cell for a real newline.
    /// </summary>
    private const string LineBreak = "\\n";

    private static readonly ConcurrentDictionary<Type, Layout> s_layouts = new();

    private readonly PropertyInfo m_property;

    private TableColumn(PropertyInfo property) => m_property = property;

    public string Name => m_property.Name;

    public Type Type => m_property.PropertyType;

    /// <summary>The columns of a record class in the order of their declaration.</summary>
    public static IReadOnlyList<TableColumn> Of(Type recordType) => LayoutOf(recordType).Columns;

    public static TableColumn? Find(Type recordType, string name) => LayoutOf(recordType).ByName.GetValueOrDefault(name);

    public object Read(TableRecord record) => m_property.GetValue(record)!;

    /// <summary>The cell as it is written in a table file.</summary>
    public string Format(TableRecord record) => string.Join(ListSeparator, Texts(record)).Replace("\n", LineBreak);

    internal string Describe(TableRecord record) => Type.IsArray ? $"[{string.Join(", ", Texts(record))}]" : Texts(record).First();

    /// <exception cref="FormatException">The cell is not of the column's type.</exception>
    internal void Parse(TableRecord record, string cell)
    {
        if (Type.GetElementType() is not { } elementType)
        {
            m_property.SetValue(record, ParseValue(Type, cell));
            return;
        }

        // Elements are trimmed but empty ones are kept: "3| 5" gives 3 and 5, while "3|" gives a
        // second, empty element that a number column rejects.
        string[] parts = cell.Split(ListSeparator, StringSplitOptions.TrimEntries);
        var values = Array.CreateInstance(elementType, parts.Length);
        for (int i = 0; i < parts.Length; i++)
            values.SetValue(ParseValue(elementType, parts[i]), i);

        m_property.SetValue(record, values);
    }

    private static object ParseValue(Type type, string text)
    {
        if (type == typeof(string))
            return text.Replace(LineBreak, "\n");

        if (type == typeof(int))
        {
            return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int whole)
                ? whole
                : throw new FormatException($"\"{text}\" is not a whole number of 32 bits");
        }

        // TryParse can succeed with NaN or infinity, so finiteness is checked separately.
        if (!double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) || !double.IsFinite(number))
            throw new FormatException($"\"{text}\" is not a number");

        // The cast to object stops the conditional from widening the float to double, which
        // SetValue would refuse for a float property.
        return type == typeof(float) ? (float)number : (object)number;
    }

    private static Layout LayoutOf(Type recordType) => s_layouts.GetOrAdd(recordType, static type =>
    {
        // DeclaredOnly keeps the members inherited from TableRecord, such as Source, from becoming
        // columns. Reflection promises no order, so the sort by metadata token supplies it; the
        // first column is the key.
        var columns = type.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(property => property.CanWrite)
            .OrderBy(property => property.MetadataToken)
            .Select(property => new TableColumn(property))
            .ToArray();
        return new Layout(columns, columns.ToDictionary(column => column.Name));
    });

    private IEnumerable<string> Texts(TableRecord record)
    {
        object value = Read(record);
        // A single value becomes a sequence of one, so Describe can take the first text; an empty
        // array yields none, and Format then writes an empty cell.
        var values = value is Array array ? array.Cast<object>() : [value];
        return values.Select(element => Convert.ToString(element, CultureInfo.InvariantCulture)!);
    }

    private sealed record Layout(TableColumn[] Columns, Dictionary<string, TableColumn> ByName);
}
