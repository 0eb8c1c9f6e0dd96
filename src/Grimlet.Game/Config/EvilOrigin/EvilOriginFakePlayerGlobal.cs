namespace Grimlet.Game;

/// <summary>The simulated players of the global board.</summary>
public sealed class EvilOriginFakePlayerGlobal : Table<int, EvilOriginFakePlayerGlobalItem>;

/// <summary>One band of players.</summary>
public sealed class EvilOriginFakePlayerGlobalItem : TableRecord
{
    public int id { get; init; }

    /// <summary>Players in the band.</summary>
    public int number { get; init; }

    /// <summary>Players that one board entry stands for.</summary>
    public int dataStack { get; init; }

    /// <summary>Lowest and highest final wave.</summary>
    public int[] waveRange { get; init; } = [];

    /// <summary>Lowest and highest starting fraction of the final wave.</summary>
    public float[] initialWaveRatio { get; init; } = [];

    /// <summary>Weapon item ids to show.</summary>
    public int[] weaponShow { get; init; } = [];
}
