namespace Grimlet.Engine;

/// <summary>How much a line of the log matters. An error fails a test.</summary>
public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The diagnostic log. Hosts decide where it goes; tests fail on errors that they did not expect.</summary>
public static class Log
{
    private static readonly Lock s_writing = new();

    /// <summary>Any thread may log, but the listeners hear one message at a time.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    /// <summary>Logs a caught exception. Broken content reads as its one line, not as a stack trace.</summary>
    public static void Exception(Exception exception, object? source = null)
    {
        string text = exception is ContentException ? exception.Message : exception.ToString();
        Error(source is null ? text : $"{source}: {text}");
    }

    /// <summary>Runs a callback so that an exception in it costs that callback only.</summary>
    public static void Guard(Action? callback, object? source = null)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception exception)
        {
            Exception(exception, source);
        }
    }

    private static void Write(LogLevel level, string message)
    {
        lock (s_writing)
            Written?.Invoke(level, message);
    }
}
