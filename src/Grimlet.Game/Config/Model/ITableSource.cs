namespace Grimlet.Game;

/// <summary>Where <see cref="GameDatas"/> gets its tables: the shipped content, or newer ones that were downloaded.</summary>
public interface ITableSource
{
    /// <summary>Called before the first table is asked for.</summary>
    void InitBundleData();

    /// <summary>The table of that name, which is its class's name; null when it is found nowhere.</summary>
    T? LoadGameData<T>(string name) where T : Table, new();

    /// <summary>Called once every table has been loaded.</summary>
    void DataLoadedEnded();
}
