namespace Grimlet.Desktop;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        try
        {
            return LaunchOptions.Run(arguments, Play);
        }
        catch (Exception fault) when (fault is WindowException or ContentException)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }

    private static int Play(LaunchOptions options)
    {
        using var window = new GameWindow(options.Size);
        using var world = new World(new WorldOptions { DataFolder = options.DataFolder, Seed = options.Seed ?? Environment.TickCount });
        SoundDevice.Install(world);
        new GameHost(world, window).Play();
        return 0;
    }
}
