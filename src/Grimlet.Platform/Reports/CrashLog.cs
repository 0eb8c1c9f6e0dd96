namespace Grimlet.Platform;

/// <summary>Writes the errors that the game logs, and an exception that ends it, to a local file.</summary>
internal sealed class CrashLog(BoundedFile? file) : ICrashReporter, IDisposable
{
    private LogLevel _threshold = LogLevel.Error;
    private string? _lastMessage;

    /// <summary>In debug mode warnings are written too.</summary>
    public void SetDebugMode(bool enabled) => _threshold = enabled ? LogLevel.Warning : LogLevel.Error;

    public void Start(string appId)
    {
        Dispose();
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteCrash;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteCrash;
        file?.Dispose();
    }

    private void WriteCrash(object sender, UnhandledExceptionEventArgs crash) => Write(LogLevel.Error, $"{crash.ExceptionObject}");

    /// <summary>An error that repeats every frame is written once, so that it does not push its cause out of the file.</summary>
    private void Write(LogLevel level, string message)
    {
        if (level >= _threshold && message != _lastMessage)
        {
            _lastMessage = message;
            file?.WriteLine($"{Clock.Now:s} {level}: {message}");
        }
    }
}
