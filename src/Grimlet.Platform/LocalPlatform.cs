using System.Collections.Concurrent;
using static Grimlet.Game.LoadJavaClassHelper;

namespace Grimlet.Platform;

/// <summary>Stands in for a phone and its publisher's SDK. Nothing is charged, and nothing is sent but to the game's own server.</summary>
public sealed class LocalPlatform : WorldSystem, IPublisherSdk, IVibrator
{
    /// <summary>How far the picture jumps about, in metres, for want of a motor at full power.</summary>
    private const float HardestTremor = 0.08f;

    private readonly Dictionary<string, object> _classes = [];
    private readonly ConcurrentQueue<Action> _answers = new();
    private HttpTransport? _transport;
    private CrashLog? _crashLog;

    public PlatformOptions Options { get; private set; } = null!;

    /// <summary>The report rows and analytics events.</summary>
    public ReportLog Reports { get; private set; } = null!;

    /// <summary>How many videos and purchases the game has asked for.</summary>
    public int Charges { get; internal set; }

    /// <summary>The stand-ins' screens that are open, the topmost last.</summary>
    internal List<PlatformScreen> Screens { get; } = [];

    internal int VideosPlayed { get; set; }

    /// <summary>Provides the world with every service of a phone. Call it before the game starts.</summary>
    public static LocalPlatform Install(World world, PlatformOptions? options = null)
    {
        var platform = world.Get<LocalPlatform>();
        platform.Provide(options ?? new PlatformOptions());
        return platform;
    }

    public T? FindClass<T>(string classPath) where T : class => _classes.GetValueOrDefault(classPath) as T;

    /// <summary>A desktop has no motor, so the picture trembles instead.</summary>
    public void Vibrate(int mills, int amplitude) =>
        Global.gApp.gShakeCompt.StartShakeTime(0f, mills / 1000f, HardestTremor * amplitude / byte.MaxValue);

    /// <summary>A phone never answers within the call, so neither does its stand-in. Any thread may call this.</summary>
    internal void NextFrame(Action answer) => _answers.Enqueue(answer);

    internal void Answer(string receiver, string method, string text) => NextFrame(() => NativeMessages.Send(receiver, method, text));

    protected override void OnBeforeUpdate()
    {
        if (Screens is [.., var top] && Input.Take(Key.Escape))
            top.Back();
        for (int due = _answers.Count; due > 0 && _answers.TryDequeue(out var answer); due--)
            Log.Guard(answer);
    }

    protected override void OnShutdown()
    {
        _transport?.Dispose();
        _crashLog?.Dispose();
        Reports.Dispose();
    }

    private void Provide(PlatformOptions options)
    {
        Options = options;
        Reports = new ReportLog(LogFile("reports.log"));
        _crashLog = new CrashLog(LogFile("crashes.log"));
        var links = new LinkNotice();
        var device = new LocalDevice(this, links);
        _transport = new HttpTransport(this, device);
        var ads = new LocalAdNetwork(this);

        World.Provide<IPublisherSdk>(this);
        World.Provide<IVibrator>(this);
        World.Provide<IHttpTransport>(_transport);
        World.Provide<ICrashReporter>(_crashLog);
        World.Provide<IUrlOpener>(links);
        World.Provide<IAdPlugin>(ads);

        Register(new LocalConsent(this), ConsentClass, CJavaBridgeClass);
        Register(device, BaseNativeUtilClass, NativeUtilClass, PermissionClass);
        Register(new LocalStore(this), PayClass);
        Register(Reports, ReportUtilsClass, DataReportClass, GameActivityClass);
        Register(new LocalAdTestView(this), AdTestViewClass);
        Register(ads, CloudHeplerProxyClass, SystemPropertyClass, AdUtilsClass);
    }

    private void Register(object standIn, params string[] classPaths) => Array.ForEach(classPaths, path => _classes[path] = standIn);

    private BoundedFile? LogFile(string name) =>
        Options.WriteFiles && World.DataFolder.Length > 0 ? new BoundedFile(Path.Combine(World.DataFolder, "logs", name)) : null;
}
