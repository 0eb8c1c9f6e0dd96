using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>A model as the picture of a sprite, drawn anew at each size that the sprite is shown at.</summary>
internal sealed class ModelArt(Model model, ModelView view) : ISpriteArt
{
    private const int LargestSide = 1024;

    public static ModelArt Read(ContentNode name, ContentNode? view, ContentLibrary content) =>
        new(name.As<Model>(content), view?.As<ModelView>(content) ?? new ModelView());

    public void Paint(SKCanvas canvas, Vector2 size)
    {
        var pixels = size * new Vector2(canvas.TotalMatrix.ScaleX, canvas.TotalMatrix.SkewY).Length();
        pixels = Vector2.Max(Vector2.One, Vector2.Round(pixels * MathF.Min(1, LargestSide / MathF.Max(pixels.X, pixels.Y))));
        using var image = ModelRasteriser.Draw(model, view, (int)pixels.X, (int)pixels.Y).ToImage();
        canvas.DrawImage(image, SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear));
    }
}
