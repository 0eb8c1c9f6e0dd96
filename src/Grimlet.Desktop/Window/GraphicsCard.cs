namespace Grimlet.Desktop;

/// <summary>What can be told about the machine's graphics before a window, and with it a driver, has been opened.</summary>
public static class GraphicsCard
{
    private static readonly string[] s_linuxDevices = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

    /// <summary>Without a card the processor draws, and smoothing the edges would halve the frame rate.</summary>
    public static bool IsPresent => !OperatingSystem.IsLinux() || s_linuxDevices.Any(Path.Exists);
}
