using System.Globalization;

namespace Grimlet.Engine;

/// <summary>Reads the numbers of part lines and key frames: <c>.5</c>, <c>1,0,-2</c> and, given dice, a range <c>.2~.6</c>.</summary>
internal static class Numbers
{
    public static float One(ReadOnlySpan<char> text, Random? dice = null)
    {
        int tilde = text.IndexOf('~');
        if (tilde > 0 && dice != null)
            return float.Lerp(One(text[..tilde]), One(text[(tilde + 1)..]), dice.NextSingle());

        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) || !float.IsFinite(value))
            throw new FormatException($"'{text}' is not a number");
        return value;
    }

    public static float[] Several(string text, Random? dice = null) => Array.ConvertAll(text.Split(','), part => One(part, dice));

    /// <summary>A time as a share of a clip of that length; one such as <c>1.5s</c> is in seconds.</summary>
    public static float ClipTime(string text, float length) => text.EndsWith('s') ? One(text[..^1]) / length : One(text);

    /// <summary>Two numbers, or one that stands for both.</summary>
    public static Vector2 Pair(string text, Random? dice = null) => Several(text, dice) switch
    {
        [var both] => new Vector2(both),
        [var x, var y] => new Vector2(x, y),
        _ => throw new FormatException($"'{text}' should be one or two numbers"),
    };

    /// <summary>Three numbers, or one that stands for all.</summary>
    public static Vector3 Size(string text, Random? dice = null) => Several(text, dice) switch
    {
        [var all] => new Vector3(all),
        [var x, var y, var z] => new Vector3(x, y, z),
        _ => throw new FormatException($"'{text}' should be one or three numbers"),
    };

    /// <summary>Degrees about x, y and z, or one number for a turn about the vertical.</summary>
    public static Vector3 Turn(string text, Random? dice = null) =>
        text.Contains(',') ? Size(text, dice) : new Vector3(0, One(text, dice), 0);

    /// <summary>Three numbers are a point of the model; two are a spot on the ground, in the game's x and y.</summary>
    public static Vector3 Point(string text, Random? dice = null) => Several(text, dice) switch
    {
        [var x, var y] => AuthorSpace.FromGround(x, y),
        [var x, var y, var z] => new Vector3(x, y, z),
        _ => throw new FormatException($"'{text}' should be a point, x,y,z, or a spot on the ground, x,y"),
    };

    /// <summary>A whole number within limits, which keep a slip of the finger from making a million faces.</summary>
    public static int Count(string text, int least, int most, Random? dice = null)
    {
        int count = (int)MathF.Round(One(text, dice));
        return count >= least && count <= most ? count : throw new FormatException($"'{text}' should be from {least} to {most}");
    }

    /// <summary>Runs a reading of <paramref name="source"/>'s text, and blames that line for whatever cannot be read.</summary>
    public static T Read<T>(ContentNode source, Func<string, T> read)
    {
        try
        {
            return read(source.AsText());
        }
        catch (FormatException problem)
        {
            throw source.Error(problem.Message);
        }
    }
}
