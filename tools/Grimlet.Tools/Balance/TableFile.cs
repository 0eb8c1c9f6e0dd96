using System.Collections;
using System.Globalization;

namespace Grimlet.Tools;

/// <summary>A table row by column name; a cell is a text, a number or a list of numbers.</summary>
public sealed class Row : OrderedDictionary<string, object>
{
    public string Cell(string column) => this.GetValueOrDefault(column) switch
    {
        null => "",
        string text => text,
        IEnumerable values => string.Join('|', values.Cast<object>().Select(Number)),
        var value => Number(value),
    };

    private static string Number(object value) => Convert.ToDecimal(value).ToString("0.######", CultureInfo.InvariantCulture);
}

/// <summary>The text that a file under content/ should have.</summary>
public sealed record TableFile(string Path, string Text)
{
    /// <summary>A file that holds nothing but generated rows.</summary>
    public static TableFile Of<TTable>(IEnumerable<Row> rows, string name = "balance")
        where TTable : Table
    {
        List<Row> all = [.. rows];
        List<string> columns = [.. all.SelectMany(row => row.Keys).Distinct()];
        string[] lines =
        [
            "# Written by `./tool.sh balance`: change the formulas, not this file.",
            string.Join(',', columns),
            .. all.Select(row => string.Join(',', columns.Select(row.Cell))),
        ];
        return new TableFile($"tables/{typeof(TTable).Name}/{name}.csv", string.Join('\n', lines) + '\n');
    }

    /// <summary>A row for each level from 1.</summary>
    public static TableFile PerLevel<TTable>(int levels, Func<int, Row> rowOf)
        where TTable : Table => Of<TTable>(Enumerable.Range(1, levels).Select(rowOf));

    /// <summary>
    /// This hand-written file with generated cells filled in by key; null from <paramref name="cellsOf"/> leaves a row alone.
    /// The file's cells must hold no commas.
    /// </summary>
    public TableFile WithCells(Func<int, Row?> cellsOf)
    {
        string[] lines = Text.TrimEnd().Split('\n');
        int[] used = [.. Enumerable.Range(0, lines.Length).Where(i => lines[i].Length > 0 && lines[i][0] != '#')];
        if (used.Length == 0)
            return this;

        List<string> columns = [.. lines[used[0]].Split(',', StringSplitOptions.TrimEntries)];
        foreach (int index in used.Skip(1))
        {
            string[] written = lines[index].Split(',');
            if (cellsOf(int.Parse(written[0], CultureInfo.InvariantCulture)) is not { } cells)
                continue;

            columns = [.. columns.Union(cells.Keys)];
            lines[used[0]] = string.Join(',', columns);
            lines[index] = string.Join(
                ',', columns.Select((name, i) => cells.ContainsKey(name) ? cells.Cell(name) : written.ElementAtOrDefault(i)));
        }

        return this with { Text = string.Join('\n', lines) + '\n' };
    }
}
