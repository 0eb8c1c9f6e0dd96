using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>Shapes painted in order, with one outline around them all: the hand in which icons and plates are drawn.</summary>
internal sealed class ShapeArt(IReadOnlyList<SpriteShape> shapes, SKColor ink, float outline) : ISpriteArt
{
    public void Paint(SKCanvas canvas, Vector2 size)
    {
        if (outline > 0)
        {
            foreach (var shape in shapes)
                shape.PaintSilhouette(canvas, ink, outline);
        }

        // In a layer of their own, shapes marked "inside" or "erase" leave the outline alone.
        _ = shapes.Any(shape => shape.ActsOnOthers) ? canvas.SaveLayer() : canvas.Save();
        foreach (var shape in shapes)
            shape.Paint(canvas);

        canvas.Restore();
    }
}
