using System.Globalization;

namespace Grimlet.Game;

// Typed readings of a setting: the singular ones read content, the plural ones contents. Lists are parsed once and shared.
public sealed partial class GeneralConfigItem
{
    private int[]? m_Ints;
    private float[]? m_Floats;
    private double[]? m_Doubles;
    private (int, int)[]? m_IntPairs;

    /// <summary>Reads a date as tables write it (2026-01-31), as the start of that day.</summary>
    public static DateTime ParseDate(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);

    public int Int() => Number<int>(content);

    public float Float() => Number<float>(content);

    public double Double() => Number<double>(content);

    public int[] Ints() => m_Ints ??= Array.ConvertAll(contents, Number<int>);

    public float[] Floats() => m_Floats ??= Array.ConvertAll(contents, Number<float>);

    public double[] Doubles() => m_Doubles ??= Array.ConvertAll(contents, Number<double>);

    public (int Id, int Value)[] IntPairs() => m_IntPairs ??= contents.Length % 2 == 0
        ? [.. Ints().Chunk(2).Select(pair => (pair[0], pair[1]))]
        : throw Fault("must hold pairs");

    private T Number<T>(string text) where T : INumber<T> =>
        T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Fault($"holds \"{text}\" where {(typeof(T) == typeof(int) ? "a whole number" : "a number")} belongs");

    private ContentException Fault(string what) => new(Source, $"the setting {id} {what}");
}
