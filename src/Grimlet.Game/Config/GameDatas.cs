namespace Grimlet.Game;

/// <summary>The root of all configuration data: the tables, the indexes over them, and the texts.</summary>
public sealed partial class GameDatas : GameTables
{
    public GameDatas(ITableSource source)
        : base(Opened(source))
    {
        IndexItems();
        IndexPasses();
        IndexQuests();
        IndexActivities();
        IndexShops();
        IndexUpgrades();
        IndexEvilOrigin();
        IndexCamp();
        LoadFont();
        source.DataLoadedEnded();
    }

    private static ITableSource Opened(ITableSource source)
    {
        source.InitBundleData();
        return source;
    }

    private static Dictionary<int, List<T>> Group<T>(IEnumerable<T> rows, Func<T, int> key) =>
        rows.GroupBy(key).ToDictionary(group => group.Key, group => group.ToList());

    private static int ConditionType(float[] condition) => (int)condition.FirstOrDefault();

    /// <summary>A setting for the indexes. A missing one reads as empty, so that the content check can go on to report it.</summary>
    private GeneralConfigItem Setting(string key) => GeneralConfigData.Get(key) ?? new GeneralConfigItem { id = key };
}
