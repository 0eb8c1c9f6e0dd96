namespace Grimlet.Desktop;

/// <summary>The part of a window that shows the game, in pixels from the bottom left; the rest is black bars.</summary>
public readonly record struct Viewport(int X, int Y, int Width, int Height)
{
    /// <summary>Pixels to a screen unit.</summary>
    public float Scale => (float)Width / Screen.Width;

    /// <summary>The whole window from 16:9 to 2:1. A wider one has bars left and right, a higher one above and below.</summary>
    public static Viewport Fit(int windowWidth, int windowHeight)
    {
        int width = Math.Clamp((int)MathF.Round((float)windowHeight * Screen.Width / Screen.LeastHeight), 1, windowWidth);
        int height = Math.Clamp((int)MathF.Round((float)windowWidth * Screen.MostHeight / Screen.Width), 1, windowHeight);
        return new Viewport((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
    }

    public Vector2 ToScreenUnits(Vector2 pixel) => (pixel - new Vector2(X, Y)) / new Vector2(Width, Height) * Screen.Size;

    public Vector2 ToPixels(Vector2 point) => point / Screen.Size * new Vector2(Width, Height) + new Vector2(X, Y);
}
