/*
 * Runs the table update as a chain of routines: CheckDownData fetches the small version bundle,
 * RequestVersionData compares it with the running version, RequestRealData fetches the tables, and
 * StartCheckData verifies them and moves both files into place. Each download is first saved under
 * a temporary path, and the moves come only after the check, so a failed step ends the chain
 * before them. The folder has to be chosen before the check starts.
 */
namespace Grimlet.Game;

/// <summary>
/// Once a run, fetches a newer set of tables from the content server. It is swapped in on disk and used from the next start.
/// </summary>
public sealed class DataDownTools : Component
{
    public const string RemoteDataAdName = "wbndata_ad";
    public const string RemoteVersionAdName = "versiondata_ad";
    public const string RemoteDataIosName = "wbndata_ios";
    public const string RemoteVersionIosName = "versiondata_ios";
    public const string AdChannel = "foreign_ad";
    public const string MIphoneChannel = "foreign_iphone";
    public const string Channal = AdChannel;

    public const string DevFolder = "2005/config/dev/foreign/";
    public const string QaFolder = "2005/config/qa/foreign/";
    public const string ProdFolder = "2005/config/prod/foreign/";

    private static readonly PerGame<string> s_folder = new(() => ProdFolder);

    private Routine? m_Download;

    /// <summary>
    /// Also false before the first check, since the pattern does not match null.
    /// </summary>
    public bool IsBusy => m_Download is { IsDone: false };

    /// <summary>
    /// Read only after the version answer has come, whereas RemoteVersion is read when the check
    /// starts. Changing the folder in between would pair a version with data from another folder.
    /// </summary>
    public static string RemoteData => Http.ContentServerUrl + s_folder.Value + RemoteDataAdName;

    public static string RemoteVersion => Http.ContentServerUrl + s_folder.Value + RemoteVersionAdName;

    private static IHttpTransport Http => World.Current.Service<IHttpTransport>();

    private static ResMgr Resources => Global.gApp.gResMgr;

    public static void InitDistribution() => s_folder.Value = ProdFolder;

    public static void InitDevelopment() => s_folder.Value = DevFolder;

    public static void InitQa() => s_folder.Value = QaFolder;

    /// <summary>Whether the downloaded data bundle is of exactly the announced version.</summary>
    public static bool CheckData(int engineVersion, int resVersion)
    {
        Log.Info("StartCheckData 33333333 ");
        var version = AssetBundleContainer.LoadFromFile(ResMgr.RealDataTempPath)?.Version;
        // A missing or damaged bundle gives a null version, which equals no number, so the result
        // is false and the second comparison is not reached.
        return version?.EngineVersion == engineVersion && version.ResVersion == resVersion;
    }

    /// <summary>
    /// The routine is kept after it ends, so later calls do nothing, even when the download failed.
    /// </summary>
    public void CheckDownData() => m_Download ??= StartRoutine(RequestVersionData(RemoteVersion));

    private IEnumerable<Wait> RequestVersionData(string path)
    {
        Log.Info("-------RequestVersionData--------" + path);
        var request = Http.Send(new HttpCall(HttpCall.Get, path));
        Log.Info("-----startDownLoad333 ---------");
        yield return Wait.For(request);
        if (request.Result.Failed)
        {
            Log.Info("------版本文件下载 失败----------");
            yield break;
        }

        Log.Info("------start conpaired 333----------");
        bool saved = ResMgr.SaveFile(ResMgr.VersionTempDataPath, request.Result.Body);
        Log.Info("-------start conpaired 4444444 ----------");
        // The version file is itself a bundle, so its digest is checked on loading; an answer that
        // is not a whole bundle stops here.
        if (!saved || AssetBundleContainer.LoadFromFile(ResMgr.VersionTempDataPath)?.Version is not { } remote)
        {
            Log.Info("-------DownLoad VerFile Filed----------");
            yield break;
        }

        Log.Info("-------start conpaired 55555 ----------");
        Log.Info("-------remote EngineVersion  ---" + remote.EngineVersion);
        Log.Info("-------remote ResVersion ---" + remote.ResVersion);
        // Only a higher resource version for the same engine counts. With 3/10 running, 3/11 is
        // fetched, while 3/10, 3/9 and 4/11 are not.
        if (Resources.GetGameVersion() is { } running && running.EngineVersion == remote.EngineVersion
            && running.ResVersion < remote.ResVersion)
        {
            Log.Info("----start conpaired finished 66666----------");
            // Waiting for the inner routine keeps IsBusy true until the tables are in place or
            // given up.
            yield return Wait.For(StartRoutine(RequestRealData(RemoteData, remote.EngineVersion, remote.ResVersion)));
        }
    }

    private static IEnumerable<Wait> RequestRealData(string path, int engineVersion, int resVersion)
    {
        Log.Info("111 RequestRealData start Data " + path);
        var request = Http.Send(new HttpCall(HttpCall.Get, path));
        yield return Wait.For(request);
        if (request.Result.Failed)
        {
            Log.Info("down data failed");
            yield break;
        }

        Log.Info("startSave   data  File===  ");
        if (ResMgr.SaveFile(ResMgr.RealDataTempPath, request.Result.Body))
            StartCheckData(engineVersion, resVersion);
    }

    private static void StartCheckData(int engineVersion, int resVersion)
    {
        Log.Info("StartCheckData 1111 ");
        Resources.ReleaseLoadedData();
        Log.Info("StartCheckData 22222 ");
        // Reads the saved file back from disk, so a damaged bundle, or one whose version differs
        // from the announced one, is refused before the moves.
        if (!CheckData(engineVersion, resVersion))
        {
            Log.Error("version is wrong ");
            return;
        }

        // The version moves last: a data bundle without one is thrown away at the next start.
        Resources.DelBundleData();
        // Both moves overwrite, so a file left at the target does not stop the swap.
        File.Move(ResMgr.RealDataTempPath, ResMgr.RealDataPath, overwrite: true);
        File.Move(ResMgr.VersionTempDataPath, ResMgr.VersionDataPath, overwrite: true);
        Log.Info("Update Sucess ");
    }
}
