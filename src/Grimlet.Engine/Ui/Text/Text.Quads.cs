/*
 * Draws the laid-out letters as boxes cut from a glyph atlas that all texts share. Draw fits the
 * layout to the rectangle and goes over all the letters once per pass, with the shadow and outline
 * passes only when Outline is on. DrawPass places each line through LineStart, then hands glyphs
 * to DrawGlyph and icons to DrawIcon. The layout that Fit returns is the text's single instance,
 * so a later Fit to another box overwrites it.
 */
namespace Grimlet.Engine;

public sealed partial class Text
{
    /// <summary>How far the outline's shadow drops, in ems.</summary>
    private const float ShadowDrop = 0.06f;

    private static readonly GlyphAtlas s_atlas = new();

    /// <summary>Outlines go under all letters, so that no letter's outline cuts into its neighbour.</summary>
    private enum Pass
    {
        Shadow,
        Outline,
        Face,
    }

    internal override void Draw(in Brush brush)
    {
        var layout = Fit(Rect.LaidOutSize);
        if (Outline)
        {
            DrawPass(brush, layout, Pass.Shadow);
            DrawPass(brush, layout, Pass.Outline);
        }

        DrawPass(brush, layout, Pass.Face);
    }

    /// <summary>Where the gap before a letter of the first line is, in the node's space.</summary>
    internal float CaretX(int letterIndex)
    {
        var layout = Fit(Rect.Size);
        // Even an empty text has a first line, since the layout adds one before it checks for more
        // letters.
        float left = LineStart(layout, layout.Lines[0]).X;
        if (letterIndex < layout.Letters.Count)
            return left + layout.Letters[letterIndex].X;

        return layout.Letters is [.., var last] ? left + last.X + (last.Advance * layout.FontSize) : left;
    }

    /// <summary>
    /// At a scale of 1, a size of 36 gives 2.34 + 1.5 = 3.84 units; the cap of 7.5 takes over at a
    /// size of about 92.
    /// </summary>
    private float OutlineWidth(float fontSize) => MathF.Min(7.5f, ((fontSize * 0.065f) + 1.5f) * Style.OutlineScale);

    private Vector2 LineStart(TextLayout layout, in TextLine line)
    {
        var size = Rect.LaidOutSize;
        // The first term is the rectangle's lower corner as seen from its pivot, the second shares
        // out the room left over: a line of 60 in a width of 100 moves by 20 at a share of 0.5. Y
        // points up here, so the baseline, measured downwards, is taken from the height.
        var corner = (-size * Rect.Pivot.Point()) + ((size - new Vector2(line.Width, layout.Extent.Y)) * Align.Point());
        return corner + new Vector2(0, layout.Extent.Y - line.Baseline);
    }

    private void DrawPass(in Brush brush, TextLayout layout, Pass pass)
    {
        foreach (var line in layout.Lines)
        {
            var start = brush.Snap(LineStart(layout, line));
            for (int index = line.First; index < line.End; index++)
            {
                var letter = layout.Letters[index];
                float size = layout.FontSize * letter.Scale;
                if (letter.Glyph is not null)
                    DrawGlyph(brush, letter, start, size, pass);
                else if (letter.Icon is { } icon && pass == Pass.Face)
                    DrawIcon(brush, icon, start + new Vector2(letter.X, 0), size);
            }
        }
    }

    private void DrawGlyph(in Brush brush, in Letter letter, Vector2 lineStart, float size, Pass pass)
    {
        float pixels = brush.PixelsPerUnit;
        // Splits the letter's place into a whole pixel and a fraction that the atlas image itself
        // has to show. With 4 phases, 10.3 pixels would round to 41 steps: pixel 10, phase 1.
        var (whole, phase) = Math.DivRem((int)MathF.Round(letter.X * pixels * GlyphAtlas.Phases), GlyphAtlas.Phases);
        var image = s_atlas.Get(letter.Glyph!, size * pixels, pass == Pass.Face ? 0 : OutlineWidth(size) * pixels, phase);
        if (image.Page is null)
            return;

        var pen = lineStart + (new Vector2(whole, pass == Pass.Shadow ? -MathF.Round(size * ShadowDrop * pixels) : 0) / pixels);
        // A tag's colour is still multiplied by the text's own opacity, so tagged letters fade
        // with the rest. The outline squares the result: 0.5 for the face becomes 0.25.
        var top = letter.Color is { } tagged ? tagged.WithAlpha(tagged.A * Color.A) : Color;
        // The style's foot colour counts only while neither the text nor a tag sets a colour;
        // otherwise the letter is flat.
        var foot = OwnColor is null && letter.Color is null ? Style.FootColor ?? top : top;
        if (pass != Pass.Face)
        {
            // The outline fades ahead of the face, or a fading text would turn dark.
            top = foot = (OutlineColor ?? Style.OutlineColor).WithAlpha(top.A * top.A);
        }

        var paint = new Paint(image.Page, Grey: Grey || brush.Grey);
        brush.Box(paint, pen + (image.Min / pixels), pen + (image.Max / pixels), image.Uv, top, foot);
    }

    private void DrawIcon(in Brush brush, Sprite icon, Vector2 pen, float fontSize)
    {
        var size = brush.WholePixels(new Vector2(fontSize * Letter.IconSize));
        // Centres the icon on the height of a capital. At a size of 40 that is 28.8 against an
        // icon of 48, so it starts 9.6 below the baseline, before snapping.
        var min = brush.Snap(pen + new Vector2(0, ((fontSize * TextLayout.CapHeight) - size.Y) / 2));
        var paint = new Paint(icon.GetBitmap(size * brush.PixelsPerUnit), Grey: Grey || brush.Grey);
        brush.Box(paint, min, min + size, UvRect.Whole, Color.White.WithAlpha(Color.A));
    }
}
