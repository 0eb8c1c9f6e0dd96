namespace Grimlet.Engine;

/// <summary>
/// The picture in screen units, which are the same at every window size: x to the right and y up from the bottom left.
/// The pointer, cameras' screen points and the UI stream all use them.
/// </summary>
public static class Screen
{
    public const int Width = 1080;
    public const int Height = 1920;
    public const float Aspect = (float)Width / Height;

    public static Vector2 Size => new(Width, Height);
}
