/*
 * Parses SVG markup once, on construction, and replays the resulting picture scaled to the
 * sprite's size.
 */
using SkiaSharp;
using Svg.Skia;

namespace Grimlet.Engine;

/// <summary>An SVG document, stretched over the sprite.</summary>
internal sealed class SvgArt : ISpriteArt
{
    /// <summary>Kept because it owns the picture.</summary>
    private readonly SKSvg _document = new();

    private readonly SKPicture _picture;

    public SvgArt(string markup)
    {
        _picture = _document.FromSvg(markup) ?? throw new FormatException("the SVG draws nothing");
    }

    public Vector2 Size => new(_picture.CullRect.Width, _picture.CullRect.Height);

    /// <summary>
    /// Invariant formatting writes 12.5 with a point in every culture, as SVG requires.
    /// </summary>
    public static SvgArt FromBody(string body, Vector2 size) =>
        new(FormattableString.Invariant($"<svg xmlns='http://www.w3.org/2000/svg' width='{size.X}' height='{size.Y}'>{body}</svg>"));

    public void Paint(SKCanvas canvas, Vector2 size)
    {
        // A picture 32 wide on a sprite 64 wide is scaled by 2.
        var stretch = SKMatrix.CreateScale(size.X / Size.X, size.Y / Size.Y);
        canvas.DrawPicture(_picture, in stretch);
    }
}
