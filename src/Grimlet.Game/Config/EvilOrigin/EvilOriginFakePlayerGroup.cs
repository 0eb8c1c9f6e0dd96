namespace Grimlet.Game;

/// <summary>The simulated group board, by the best weapon's level.</summary>
public sealed class EvilOriginFakePlayerGroup : Table<int, EvilOriginFakePlayerGroupItem>;

/// <summary>Two groups of rivals: their number, final waves and starting fractions.</summary>
public sealed class EvilOriginFakePlayerGroupItem : TableRecord
{
    public int weaponLevel { get; init; }
    public int number1 { get; init; }
    public int[] waveRange1 { get; init; } = [];
    public float[] initialWaveRatio1 { get; init; } = [];
    public int number2 { get; init; }
    public int[] waveRange2 { get; init; } = [];
    public float[] initialWaveRatio2 { get; init; } = [];
}
