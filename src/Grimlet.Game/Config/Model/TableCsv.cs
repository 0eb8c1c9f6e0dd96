/*
 * Converts tables to CSV text and back, using TableColumn for the cells. Reading passes each file
 * through ReadRecords, which resolves the header row to columns once and then builds one record
 * per row; Table.Fill receives the rows of all files as one sequence. Since each file has its own
 * header, files merged into one table may name different columns. The helpers report bad data as
 * FormatException, and ReadRecords adds the file and line by rethrowing it as ContentException.
 */
using CsvHelper;

namespace Grimlet.Game;

/// <summary>Reads and writes tables as CSV. A file's first row names its columns, which may be any that include the key.</summary>
public static class TableCsv
{
    private static readonly CsvWriterOptions s_writing = new() { NewLine = "\n", CommentPrefix = '#' };

    /// <summary>
    /// The header row is read as an ordinary row, so that ReadHeader can check it. Line numbers are
    /// tracked because records and errors carry them.
    /// </summary>
    private static readonly CsvReaderOptions s_reading = new()
    {
        HasHeader = false,
        CommentPrefix = '#',
        TrimWhitespace = true,
        TrackLineNumbers = true,
        MalformedData = CsvMalformedDataHandling.Throw,
    };

    /// <exception cref="ContentException">The text is not a table of that kind.</exception>
    public static T Read<T>(string file, string text) where T : Table, new() => (T)Read(typeof(T), [(file, text)]);

    /// <summary>Merges the rows of several files into one table.</summary>
    /// <exception cref="ContentException">A text is not a table of that kind.</exception>
    public static Table Read(Type tableType, IEnumerable<(string File, string Text)> files)
    {
        var table = (Table)Activator.CreateInstance(tableType)!;
        // SelectMany is lazy: a file is parsed only when Fill enumerates that far, so its
        // ContentException surfaces from inside this call.
        table.Fill(files.SelectMany(file => ReadRecords(table.RecordType, file.File, file.Text)));
        return table;
    }

    /// <summary>The whole table as one file.</summary>
    public static string Write(Table table) => Write(table.Records, TableColumn.Of(table.RecordType));

    /// <summary>
    /// Writes just the given columns, in the given order. ReadHeader accepts the result only if the
    /// key column comes first.
    /// </summary>
    public static string Write(IEnumerable<TableRecord> records, IReadOnlyList<TableColumn> columns)
    {
        using var text = new StringWriter();
        // The CSV writer is disposed before the text is taken, so that nothing it still holds is
        // missing; leaveOpen keeps the StringWriter usable afterwards.
        using (var csv = CsvWriter.Create(text, s_writing, leaveOpen: true))
        {
            WriteRow(csv, columns.Select(column => column.Name));
            foreach (var record in records)
                WriteRow(csv, columns.Select(column => column.Format(record)));
        }

        return text.ToString();
    }

    private static void WriteRow(CsvWriter csv, IEnumerable<string> cells)
    {
        foreach (string cell in cells)
            csv.WriteField(cell, CsvQuoting.WhenNeededOrWhitespace);

        csv.EndRecord();
    }

    private static List<TableRecord> ReadRecords(Type recordType, string file, string text)
    {
        using var csv = CsvReader.FromText(text, s_reading);
        var records = new List<TableRecord>();
        try
        {
            // A text without rows gets no columns and yields an empty list, not an error.
            var columns = csv.Read() ? ReadHeader(recordType, csv.Current.ToArray()) : [];
            while (csv.Read())
            {
                var record = ReadRecord(recordType, columns, csv.Current.ToArray());
                record.Source = new SourceLocation(file, (int)csv.LineNumber);
                records.Add(record);
            }
        }
        catch (CsvFormatException error)
        {
            const string mend = "a cell that holds a quote must be quoted, with its own quotes doubled";
            throw new ContentException(new SourceLocation(file, (int)error.LineNumber), mend);
        }
        catch (FormatException error)
        {
            throw new ContentException(new SourceLocation(file, (int)csv.LineNumber), error.Message);
        }

        return records;
    }

    private static TableColumn[] ReadHeader(Type recordType, string[] names)
    {
        string key = TableColumn.Of(recordType)[0].Name;
        // The key must be the first cell, in exactly this spelling, because ReadRecord checks cell
        // 0 for the row's key.
        if (names[0] != key)
            throw new FormatException($"the first row names the columns, starting with the key \"{key}\"");

        if (names.Distinct().Count() != names.Length)
            throw new FormatException("a column is named twice");

        // The result keeps the header's order, so a column's index is also the index of its cell
        // in each row.
        return Array.ConvertAll(
            names,
            name => TableColumn.Find(recordType, name) ?? throw new FormatException($"{recordType.Name} has no column \"{name}\""));
    }

    private static TableRecord ReadRecord(Type recordType, TableColumn[] columns, string[] cells)
    {
        // Only longer rows are refused; a shorter one counts as having empty cells at its end. An
        // unquoted 1,500 makes two cells and can trip this check.
        if (cells.Length > columns.Length)
            throw new FormatException($"{cells.Length} cells under {columns.Length} columns; quote a cell that holds a comma");

        if (cells[0].Length == 0)
            throw new FormatException("the row has no key");

        var record = (TableRecord)Activator.CreateInstance(recordType)!;
        // With columns id, level and price, a row of "7" and an empty cell records level and
        // price: one is blank, the other lies past the end. A full row keeps the default empty
        // list.
        if (cells.Length < columns.Length || cells.Contains(""))
        {
            record.EmptyColumns =
                [.. columns.Where((_, place) => place >= cells.Length || cells[place].Length == 0).Select(column => column.Name)];
        }

        // Zip stops at the shorter side and empty cells are skipped, so those properties keep the
        // values their class initialises them with.
        foreach (var (column, cell) in columns.Zip(cells).Where(pair => pair.Second.Length > 0))
        {
            try
            {
                column.Parse(record, cell);
            }
            catch (FormatException error)
            {
                // Adds the column's name here, the last place that knows it; ReadRecords adds the
                // location.
                throw new FormatException($"{column.Name}: {error.Message}");
            }
        }

        return record;
    }
}
