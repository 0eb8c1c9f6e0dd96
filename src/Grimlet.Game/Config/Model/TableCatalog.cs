using System.Collections.Concurrent;

namespace Grimlet.Game;

/// <summary>The shipped tables, each merged from the CSV files of its folder on first use. A table without files is empty.</summary>
public sealed class TableCatalog(ContentLibrary content) : IContentCatalog, ITableSource
{
    private const string Folder = "tables";
    private const string Extension = ".csv";

    private readonly ConcurrentDictionary<Type, Lazy<Table>> m_Tables = new();

    /// <summary>Every table class, by name.</summary>
    public static IReadOnlyList<Type> TableTypes { get; } =
    [
        .. typeof(Table).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Table)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal),
    ];

    /// <exception cref="ContentException">One of the table's files is broken.</exception>
    public T Get<T>() where T : Table => (T)Get(typeof(T));

    public Table Get(Type tableType) => m_Tables.GetOrAdd(tableType, type => new Lazy<Table>(() => Load(type))).Value;

    /// <summary>Loads all tables side by side. A broken one fails again when it is asked for.</summary>
    public void Preload() => Parallel.ForEach(TableTypes.Reverse(), type => new ContentReport().Try(() => Get(type)));

    public void Check(ContentReport report)
    {
        foreach (var type in TableTypes)
            report.Try(() => CheckKeys(Get(type), report));

        foreach (string stray in content.Files(Folder, Extension).Except(TableTypes.SelectMany(FilesOf)))
            report.Add(new SourceLocation(stray, 1), "no table has this name; a table's files go into tables/<its class name>/");
    }

    void ITableSource.InitBundleData()
    {
    }

    T ITableSource.LoadGameData<T>(string name) => Get<T>();

    void ITableSource.DataLoadedEnded()
    {
    }

    private static void CheckKeys(Table table, ContentReport report)
    {
        if (table is not IKeyedTable)
            return;

        foreach (var (first, second) in table.Records.Zip(table.Records.Skip(1)).Where(pair => pair.First.Key.Equals(pair.Second.Key)))
            report.Add(second.Source, $"the key {second.Key} is already used at {first.Source}; remove one of the rows");
    }

    private IEnumerable<string> FilesOf(Type tableType) => content.Files($"{Folder}/{tableType.Name}", Extension);

    private Table Load(Type tableType)
    {
        var table = TableCsv.Read(tableType, FilesOf(tableType).Select(file => (file, content.ReadText(file))));
        if (table is Tips tips)
            Translations.AddTo(tips, content);

        return table;
    }
}
