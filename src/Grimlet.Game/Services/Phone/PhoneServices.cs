namespace Grimlet.Game;

/// <summary>Records the errors that the game logs, for the developers.</summary>
public interface ICrashReporter
{
    void SetDebugMode(bool enabled);

    /// <summary>Starts the reporter and turns its exception handler on.</summary>
    void Start(string appId);
}

/// <summary>Opens a web address outside the game.</summary>
public interface IUrlOpener
{
    void Open(string? url);
}

/// <summary>Whatever the player sees when the game steps aside without quitting.</summary>
public interface IHomeScreen
{
    void GoHome();
}

/// <summary>The phone's vibration motor. Callers honour the player's vibration switch.</summary>
public interface IVibrator
{
    void Vibrate(int mills = 200, int amplitude = 255);
}

/// <summary>The native side of the publisher's SDK. It answers through <see cref="NativeMessages"/>.</summary>
public interface IPublisherSdk
{
    /// <summary>The native class of that path (see <see cref="LoadJavaClassHelper"/>), or none when this build lacks it.</summary>
    T? FindClass<T>(string classPath) where T : class;
}
