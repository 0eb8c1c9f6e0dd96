using Grimlet.Desktop;
using Grimlet.Platform;

namespace Grimlet.Tools;

/// <summary>A step of a script or test that could not be carried out.</summary>
public sealed class DriveException(string message) : Exception(message);

/// <summary>Runs the real game frame by frame, as fast as it goes, on a wall clock that moves with the frames.</summary>
public partial class GameDriver : IDisposable
{
    private readonly DriveOptions _options;
    private readonly List<string> _errors = [];
    private GameHost? _host;

    /// <summary>Launches the game; no frame has run yet.</summary>
    public GameDriver(DriveOptions? options = null)
    {
        _options = options ?? new DriveOptions();
        DataFolder = _options.DataFolder ?? ScratchFolder.Make();
        Clock = new ManualClock(_options.Start, _options.Zone);
        Launch();
        Log.Written += OnLogged;
    }

    public World World { get; private set; } = null!;

    public ManualClock Clock { get; }

    public string DataFolder { get; }

    /// <summary>All frames so far, over all launches.</summary>
    public int Frames { get; private set; }

    /// <summary>The game time of all frames so far, over all launches.</summary>
    public double Seconds { get; private set; }

    public LocalPlatform Platform { get; private set; } = null!;

    public App App => Global.gApp;

    public SystemMgr Data => App.gSystemMgr;

    public GameDatas Tables => App.gGameData;

    /// <summary>The errors logged so far.</summary>
    public IReadOnlyList<string> Errors => _errors;

    /// <summary>Raised before each frame, for whatever steers the hero or watches the game.</summary>
    public event Action? BeforeFrame;

    public event Action? AfterFrame;

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            BeforeFrame?.Invoke();
            double length = 1.0 / Time.TargetRate;
            Seconds += length;
            Clock.Advance(TimeSpan.FromSeconds(length));
            _server?.Line.Advance(length);
            World.Step();
            NoteFloatingTips();
            if (_options.ShowFrames)
                Show();
            AfterFrame?.Invoke();
            Frames++;
            CarryOutPlans();
        }
    }

    public void Run(float seconds) => TryRunUntil(() => false, seconds);

    /// <summary>Runs until a condition holds; false if it does not within so many seconds of game time.</summary>
    public bool TryRunUntil(Func<bool> condition, float seconds)
    {
        for (double passed = 0; !condition(); passed += 1.0 / Time.TargetRate)
        {
            if (passed >= seconds - 1e-4)
                return false;
            Step();
        }
        return true;
    }

    /// <summary>Runs until a condition holds, and fails if it does not within so many seconds of game time.</summary>
    public void RunUntil(Func<bool> condition, float seconds = 20f,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "")
    {
        if (!TryRunUntil(condition, seconds))
            throw Failure($"waited {seconds} s in vain for {what}");
    }

    /// <summary>Like <see cref="RunUntil"/> for what a real server has to answer: the limit is in real seconds.</summary>
    public void AwaitServer(Func<bool> condition,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = "")
    {
        const float RealSeconds = 30f;
        var watch = System.Diagnostics.Stopwatch.StartNew();
        for (; !condition(); Step())
        {
            if (watch.Elapsed.TotalSeconds > RealSeconds)
                throw Failure($"waited {RealSeconds} s in vain for {what}");
            Thread.Sleep(2);
        }
    }

    /// <summary>Quits, lets time pass, and launches again on the same saves; no frame has run yet.</summary>
    public void Relaunch(TimeSpan away = default)
    {
        World.Dispose();
        Clock.Advance(away);
        Launch();
    }

    /// <summary>Ends the game as a kill between two frames does, without any of a quit's last steps. A relaunch or restart goes on from there.</summary>
    public void Kill() => World.Kill();

    /// <summary>Takes the focus away for a time and gives it back.</summary>
    public void Leave(TimeSpan away)
    {
        World.SetFocus(false);
        Clock.Advance(away);
        World.SetFocus(true);
    }

    /// <summary>Notes the time beside saves that stay.</summary>
    public void KeepTime()
    {
        if (_options.DataFolder is { } folder)
            SavedClock.Write(folder, Clock.GetLocalNow());
    }

    /// <summary>Hands over the errors logged so far and forgets them.</summary>
    public List<string> TakeErrors()
    {
        List<string> taken = [.. _errors];
        _errors.Clear();
        return taken;
    }

    /// <summary>Draws the game as it stands, if there is a window.</summary>
    public void Show() => _host?.Show();

    public void Screenshot(string path) => (_host ?? throw Failure("a screenshot needs a window")).Capture().SavePng(path);

    /// <summary>An exception that also tells which panels are open and what was logged.</summary>
    public DriveException Failure(string reason)
    {
        string panels = App.IsRunning ? string.Join(", ", App.gUiMgr.OpenPanels.Select(panel => panel.GetName())) : "";
        return new DriveException(
            $"{reason} (open panels: {panels}){string.Concat(_errors.Distinct().Take(3).Select(error => "\n" + error))}");
    }

    public virtual void Dispose()
    {
        World.Dispose();
        Log.Written -= OnLogged;
        _server?.Dispose();
        if (_options.DataFolder is null && Directory.Exists(DataFolder))
            Directory.Delete(DataFolder, recursive: true);
    }

    private void Launch()
    {
        World = new World(new WorldOptions
        {
            Content = _options.Content,
            Clock = Clock,
            Seed = _options.Seed,
            DataFolder = DataFolder,
            RealTime = _options.RealTime,
        });
        Platform = LocalPlatform.Install(World, _options.Platform);
        _server?.Line.Connect(World);
        _host = _options.Window is null ? null : new GameHost(World, _options.Window);
        _lastTipId = 0;
        Global.Launch(World, _options.Mode);
    }

    private void OnLogged(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            _errors.Add(message);
    }
}
