namespace Grimlet.Game;

/// <summary>One kind of monster.</summary>
public sealed class MonsterItem : TableRecord
{
    public int tag { get; init; }
    public string name { get; init; } = "";

    /// <summary>Template path.</summary>
    public string path { get; init; } = "";

    /// <summary>1 normal, 2 elite, 3 boss.</summary>
    public int type { get; init; }

    public double baseHp { get; init; }
    public float baseSpeed { get; init; }
    public int hasHpSlider { get; init; }

    /// <summary>Drops rolled at its death.</summary>
    public int[] dropId { get; init; } = [];

    public int dropCoinCount { get; init; }

    /// <summary>Above 0: it makes a boss entrance.</summary>
    public int hasShowAct { get; init; }

    public float aniSpeed { get; init; }

    /// <summary>Above 0: it also drops the pass's resources of this type.</summary>
    public int SourceDrop { get; init; }

    /// <summary>1 or more marks a fury monster.</summary>
    public int fury { get; init; }
}
