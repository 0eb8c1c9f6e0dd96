namespace Grimlet.Tools;

// A server of the driven game's own.
public partial class GameDriver
{
    private DrivenServer? _server;

    /// <summary>Made on first use, and down until it is switched on. It outlasts every relaunch.</summary>
    public DrivenServer Server
    {
        get
        {
            if (_server is null)
            {
                _server = new DrivenServer(Path.Combine(DataFolder, "server"), Clock, _options.Platform);
                _server.Line.Connect(World);
            }

            return _server;
        }
    }

    /// <summary>Quits, deletes the saves but not the server's copy of them, and launches again; no frame has run yet.</summary>
    public void Reinstall()
    {
        string saves = IoUtils.GetDocumentPath();
        World.Dispose();
        Directory.Delete(saves, recursive: true);
        Launch();
    }
}
