/*
 * Builds the Skia path for a shape from text, and reads the numbers in colour changes too. Parse
 * tells three forms apart by how the text starts: path data, lettering, or a list of figures that
 * all join one path. What fits none of them ends in a FormatException. The caller owns the path it
 * gets back.
 */
using System.Globalization;
using SkiaSharp;

namespace Grimlet.Engine;

/// <summary>Reads the outline of a sprite's shape: SVG path data, or named figures such as <c>circle 32 32 20 rect 0 0 8 8</c>.</summary>
internal static class ShapePaths
{
    /// <summary>A plate's two small corners, as a share of its two large ones.</summary>
    private const float SmallCorner = 0.35f;

    private const float CapHeight = 0.72f;

    public static SKPath Parse(string text)
    {
        if (text.StartsWith('M'))
            return SKPath.ParseSvgPathData(text) ?? throw new FormatException($"'{text}' is not SVG path data");

        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Lettering takes up the whole text, so no figure can follow it. Without a word after the
        // size this pattern fails, and AddFigure then rejects the name.
        if (words is ["text", var x, var y, var size, _, ..])
            return Lettering(string.Join(' ', words[4..]), Number(x), Number(y), Number(size));

        using var path = new SKPathBuilder();
        for (int next = 0; next < words.Length;)
        {
            // A figure's numbers run up to the next word that starts with a letter: circle 32 32
            // 20 takes three, and next moves on by four.
            float[] numbers = words.Skip(next + 1).TakeWhile(word => !char.IsLetter(word[0])).Select(Number).ToArray();
            AddFigure(path, words[next], numbers);
            next += numbers.Length + 1;
        }

        return path.Detach();
    }

    public static float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out float value)
            ? value
            : throw new FormatException($"'{word}' is not a number");

    private static void AddFigure(SKPathBuilder path, string figure, float[] numbers)
    {
        // The count of numbers is part of the match, so a fifth one rounds a rect's corners. Here
        // rect and cut start from their top left corner, the others from their centre.
        switch (figure, numbers)
        {
            case ("circle", [var x, var y, var radius]):
                path.AddCircle(x, y, radius);
                break;
            case ("ellipse", [var x, var y, var across, var down]):
                path.AddOval(new SKRect(x - across, y - down, x + across, y + down));
                break;
            case ("rect", [var x, var y, var width, var height]):
                path.AddRect(SKRect.Create(x, y, width, height));
                break;
            case ("rect", [var x, var y, var width, var height, var radius]):
                path.AddRoundRect(SKRect.Create(x, y, width, height), radius, radius);
                break;
            case ("cut", [var x, var y, var width, var height, var corner]):
                path.AddPoly(CutPlate(SKRect.Create(x, y, width, height), corner), true);
                break;
            case ("star", [var x, var y, var outer, var inner, var points]):
                path.AddPoly(Around(x, y, (int)points * 2, index => index % 2 == 0 ? outer : inner), true);
                break;
            case ("polygon", [var x, var y, var radius, var sides]):
                path.AddPoly(Around(x, y, (int)sides, _ => radius), true);
                break;
            default:
                throw new FormatException(
                    $"'{figure}' with {numbers.Length} numbers is no figure; write SVG path data, circle X Y R, ellipse X Y A B, " +
                    "rect X Y W H [R], cut X Y W H CORNER, star X Y OUTER INNER POINTS, polygon X Y R SIDES or text X Y SIZE WORDS");
        }
    }

    /// <summary>
    /// The large cuts are at top left and bottom right; a corner of 20 makes the small ones 7.
    /// </summary>
    private static SKPoint[] CutPlate(SKRect box, float large)
    {
        float small = large * SmallCorner;
        return
        [
            new(box.Left + large, box.Top), new(box.Right - small, box.Top),
            new(box.Right, box.Top + small), new(box.Right, box.Bottom - large),
            new(box.Right - large, box.Bottom), new(box.Left + small, box.Bottom),
            new(box.Left, box.Bottom - small), new(box.Left, box.Top + large),
        ];
    }

    /// <summary>
    /// Starts straight above the centre and goes clockwise, as y runs down: four corners at radius
    /// 10 make a diamond, not an upright square.
    /// </summary>
    private static SKPoint[] Around(float x, float y, int count, Func<int, float> radius) =>
    [
        .. Enumerable.Range(0, count).Select(index =>
        {
            var (sin, cos) = MathF.SinCos(index * MathF.Tau / count);
            return new SKPoint(x + (sin * radius(index)), y - (cos * radius(index)));
        }),
    ];

    private static SKPath Lettering(string words, float x, float y, float size)
    {
        using var font = new SKFont(Font.Default.Primary(FontWeight.Black).Typeface, size) { LinearMetrics = true };
        // Skia places text by its left end and baseline, so both are shifted to centre the
        // capitals on the point: at size 50 the baseline lies 18 below y.
        return font.GetTextPath(words, new SKPoint(x - (font.MeasureText(words) / 2), y + (size * CapHeight / 2)));
    }
}
