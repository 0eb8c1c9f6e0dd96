namespace Grimlet.Desktop;

/// <summary>The 9:16 part of a window that shows the game, in pixels from the bottom left; the rest is black bars.</summary>
public readonly record struct Viewport(int X, int Y, int Width, int Height)
{
    /// <summary>Pixels to a screen unit.</summary>
    public float Scale => (float)Height / Screen.Height;

    public static Viewport Fit(int windowWidth, int windowHeight)
    {
        var scale = MathF.Min((float)windowWidth / Screen.Width, (float)windowHeight / Screen.Height);
        var width = Math.Max(1, (int)MathF.Round(Screen.Width * scale));
        var height = Math.Max(1, (int)MathF.Round(Screen.Height * scale));
        return new Viewport((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
    }

    public Vector2 ToScreenUnits(Vector2 pixel) => (pixel - new Vector2(X, Y)) / new Vector2(Width, Height) * Screen.Size;

    public Vector2 ToPixels(Vector2 point) => point / Screen.Size * new Vector2(Width, Height) + new Vector2(X, Y);
}
