/*
 * Runs the program from the command line to the exit code. Main hands Play to LaunchOptions.Run
 * and turns the expected failures into one line on the terminal and exit code 1; other exceptions
 * go through unhandled. Play sets up the data folder, server, window and world in that order, then
 * stays in GameHost.Play until the game ends. The using declarations undo this in reverse: world,
 * window, server, and the folder's lock last.
 */
using System.Globalization;
using System.Net.Sockets;
using Grimlet.Game;
using Grimlet.Platform;
using Grimlet.Server;

namespace Grimlet.Desktop;

/// <summary>Opens the window, starts the local server and runs the game until the player leaves.</summary>
internal static class Program
{
    private const string WindowIcon = "Logo/helmet";
    private const int WindowIconPixels = 64;

    private static int Main(string[] arguments)
    {
        try
        {
            return LaunchOptions.Run(arguments, Play);
        }
        catch (Exception fault)
            when (fault is WindowException or ContentException or DataFolderInUseException or IOException or UnauthorizedAccessException)
        {
            Terminal.Tell(fault.Message);
            return 1;
        }
    }

    private static int Play(LaunchOptions options)
    {
        // Subscribed before the other steps, so that their errors are told too. Levels other than
        // Error appear only with --debug.
        Log.Written += (level, message) =>
        {
            if (level == LogLevel.Error || options.Debug)
                Terminal.Tell($"{level}: {message}");
        };

        GameWindow.CheckLibraries();
        // Taken before the server starts on the same folder, and released only after that server
        // has been disposed.
        using var dataLock = new DataFolderLock(options.DataFolder);
        Global.Preload(ContentLibrary.Shipped);
        using var server = options.Server is null ? TryStartServer(options.DataFolder) : null;
        // Not awaited, so a slow address does not delay the window.
        if (options.Server is { } address)
            _ = TellIfSilent(address);
        using var window = new GameWindow(options.Size, options.Smooth || GraphicsCard.IsPresent);
        using var world =
            new World(new WorldOptions { DataFolder = options.DataFolder, Seed = options.Seed ?? Environment.TickCount, RealTime = true });
        window.SetIcon(Sprite.Load(WindowIcon)!.GetBitmap(WindowIconPixels));
        SoundDevice.Install(world);
        world.Provide<IHomeScreen>(new DesktopHome());
        // ServerUrl is our own server's address, else the one given, and null when our own could
        // not start.
        LocalPlatform.Install(
            world,
            new PlatformOptions { ServerUrl = server?.Url ?? options.Server?.AbsoluteUri, Locale = CultureInfo.CurrentUICulture.Name });
        // --simulators wins when --debug is given as well.
        Global.Launch(world, options.Simulators ? StartMode.Simulators : options.Debug ? StartMode.Debug : StartMode.Play);
        new GameHost(world, window).Play();
        return 0;
    }

    /// <summary>The game plays on without its server, so nothing else would say that the address may be wrong.</summary>
    private static async Task TellIfSilent(Uri server)
    {
        // The status is not looked at, so an error page or a redirect counts as an answer too.
        // Running out of the ten seconds arrives as TaskCanceledException.
        try
        {
            using var handler = new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false };
            using var client = new HttpClient(handler) { Timeout = TimeSpan.FromSeconds(10) };
            using var answer = await client.GetAsync(server, HttpCompletionOption.ResponseHeadersRead);
        }
        catch (Exception fault) when (fault is HttpRequestException or TaskCanceledException)
        {
            Terminal.Tell($"{server} does not answer, so there is no mail and no leaderboard for now. {fault.Message}");
        }
    }

    private static EmbeddedServer? TryStartServer(string dataFolder)
    {
        try
        {
            var server = EmbeddedServer.Start(dataFolder);
            // A start can also fail after Start has returned. The continuation runs only for a
            // faulted task, whose Exception is an AggregateException, so the inner one holds the
            // real message.
            server.Started.ContinueWith(start => Warn(start.Exception!.InnerException!), TaskContinuationOptions.OnlyOnFaulted);
            return server;
        }
        catch (SocketException fault)
        {
            // SocketException is not an IOException, so Main would not catch it; null lets the
            // game go on without a server.
            Warn(fault);
            return null;
        }

        static void Warn(Exception fault) =>
            Terminal.Tell($"The game's own server cannot start, so there will be no mail and no leaderboard. {fault.Message}");
    }
}
