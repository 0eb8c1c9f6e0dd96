using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>A model as the picture of a sprite, drawn anew at each size that the sprite is shown at.</summary>
internal sealed class ModelArt(Model model, ModelView view) : ISpriteArt
{
    private const int LargestSide = 1024;
    private const float Tolerance = 0.01f;

    public static ModelArt Read(ContentNode name, ContentNode? view, ContentLibrary content) =>
        new(name.As<Model>(content), view?.As<ModelView>(content) ?? new ModelView());

    public void Paint(SKCanvas canvas, Vector2 size)
    {
        var matrix = canvas.TotalMatrix;
        var wanted =
            size * new Vector2(new Vector2(matrix.ScaleX, matrix.SkewY).Length(), new Vector2(matrix.SkewX, matrix.ScaleY).Length());
        var pixels = Vector2.Max(Vector2.One, Vector2.Round(wanted * MathF.Min(1, LargestSide / MathF.Max(wanted.X, wanted.Y))));
        using var image = ModelRasteriser.Draw(model, view, (int)pixels.X, (int)pixels.Y).ToImage();

        // Filtering would take half as long again as the drawing, and a picture that lands pixel on pixel needs none.
        bool landsExactly = matrix.SkewY == 0 && Vector2.Distance(pixels, wanted) < Tolerance;
        canvas.DrawImage(
            image, SKRect.Create(size.X, size.Y), new SKSamplingOptions(landsExactly ? SKFilterMode.Nearest : SKFilterMode.Linear));
    }
}
