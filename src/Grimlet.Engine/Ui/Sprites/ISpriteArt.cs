using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>
/// Something a sprite is made of. It paints in the sprite's own units, y down, on a canvas already scaled to pixels, and may be asked
/// to on several threads at once.
/// </summary>
public interface ISpriteArt
{
    void Paint(SKCanvas canvas, Vector2 size);
}
