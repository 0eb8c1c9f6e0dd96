namespace Grimlet.Game;

public partial class ResMgr : ITableSource
{
    private AssetBundleContainer? m_DataAssetBundle;
    private GameVersionItem? m_GameVersionItem;

    public static string VersionDataPath => InDataFolder("versiondata");

    public static string VersionTempDataPath => InDataFolder("versiondatatemp");

    public static string RealDataPath => InDataFolder("wbndata");

    public static string RealDataTempPath => InDataFolder("wbndatatemp");

    /// <summary>A table from the downloaded bundle if that holds it, else from the shipped content.</summary>
    public T? LoadGameData<T>(string name) where T : Table, new() => m_DataAssetBundle?.LoadAsset<T>(name) ?? BuiltIn<T>();

    /// <summary>
    /// Opens the downloaded data bundle if it is made for this app and no older than the shipped data; otherwise deletes it.
    /// </summary>
    public void InitBundleData()
    {
        Log.Info("=== start update data ===");
        var downloaded = AssetBundleContainer.LoadFromFile(VersionDataPath)?.Version;
        Log.Info("=== start check localData ===");
        var shipped = BuiltIn<GameVersion>().items[0];
        if (downloaded is null || downloaded.EngineVersion != shipped.EngineVersion || downloaded.ResVersion < shipped.ResVersion)
            DelBundleData();

        Log.Info("=== startLoad local Data ===");
        m_DataAssetBundle = AssetBundleContainer.LoadFromFile(RealDataPath);
        Log.Info(m_DataAssetBundle is null ? "=== No upData ====== ===" : "=== LoadUpData sucess  ===");
        if (m_DataAssetBundle is null)
            DelBundleData();
    }

    public void DataLoadedEnded()
    {
        GetGameVersion();
        Log.Info("start  DataLoadedEnded 111");
        CheckDownRemoteData();
    }

    public void CheckDownRemoteData() => Global.gApp.gKeepNode.GetOrAdd<DataDownTools>().CheckDownData();

    /// <summary>The version of the data in use.</summary>
    public GameVersionItem? GetGameVersion() =>
        m_GameVersionItem ??= LoadGameData<GameVersion>(nameof(GameVersion))?.items.FirstOrDefault();

    /// <summary>Lets go of the data bundle; the tables already loaded from it stay valid.</summary>
    public void ReleaseLoadedData()
    {
        m_DataAssetBundle?.Release();
        m_DataAssetBundle = null;
    }

    public void DelBundleData()
    {
        Delete(VersionDataPath);
        Delete(RealDataPath);
    }

    public void DelBundleTempData()
    {
        Delete(VersionTempDataPath);
        Delete(RealDataTempPath);
    }

    public static void Delete(string path)
    {
        try
        {
            if (File.Exists(path))
                File.Delete(path);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not delete {path}: {fault.Message}");
        }
    }

    public static bool SaveFile(string path, byte[] bytes) => SafeFile.Write(path, bytes);

    private static T BuiltIn<T>() where T : Table, new() => World.Current.Content.Catalog<TableCatalog>().Get<T>();

    private static string InDataFolder(string name) => IoUtils.GetDocumentPath() + name;
}
