namespace Grimlet.Engine;

/// <summary>
/// The picture in screen units: x to the right and y up from the bottom left. It is always as wide, and as high as the host's window
/// allows between 16:9 and 2:1. The pointer, cameras' screen points and the UI stream all use these units.
/// </summary>
public static class Screen
{
    public const int Width = 1080;

    /// <summary>The height at 16:9: the one without a window, and the one for which everything is laid out.</summary>
    public const int LeastHeight = 1920;

    /// <summary>The height at 2:1.</summary>
    public const int MostHeight = 2160;

    public static int Height { get; private set; } = LeastHeight;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Takes the shape of a window, as far as it may. Hosts call it when they open one and when its size has changed.</summary>
    public static void FitTo(int windowWidth, int windowHeight) =>
        Height = Math.Clamp((int)MathF.Round(Width * (float)windowHeight / Math.Max(windowWidth, 1)), LeastHeight, MostHeight);
}
