namespace Grimlet.Game;

/// <summary>Every pass: what to load, how hard it is, what it pays and what follows.</summary>
public sealed class Pass : Table<int, PassItem>;

/// <summary>One pass.</summary>
public sealed class PassItem : TableRecord
{
    /// <summary>The line (id / 100000) and the serial within it.</summary>
    public int id { get; init; }

    /// <summary>The chapter, a Scene row.</summary>
    public int sceneID { get; init; }

    /// <summary>The scene loaded for the fight, and the stem of its spawn-point and border templates.</summary>
    public string scene { get; init; } = "";

    /// <summary>Template path of the collision map.</summary>
    public string collider { get; init; } = "";

    public int[] waveID { get; init; } = [];
    public int timeLmt { get; init; }

    /// <summary>Health factor of normal monsters.</summary>
    public double hpParam { get; init; }

    /// <summary>Second health factor.</summary>
    public double hpParam1 { get; init; }

    /// <summary>Third health factor.</summary>
    public double hpParam2 { get; init; }

    /// <summary>Gold factor of a pass outside the main lines.</summary>
    public float goldParam { get; init; }

    /// <summary>Gold spread over the coins of a main pass; many rewards scale with it.</summary>
    public double totalGold { get; init; }

    /// <summary>The pass that follows a win.</summary>
    public int nextID { get; init; }

    /// <summary>Drops whose chance this pass changes.</summary>
    public int[] dropID { get; init; } = [];

    /// <summary>The chance factor for each entry of dropID.</summary>
    public float[] dropRate { get; init; } = [];

    /// <summary>Not 0: the screen is dark around the hero.</summary>
    public int limitView { get; init; }

    /// <summary>Not 0: the hero starts with the energy buff.</summary>
    public int enableVIT { get; init; }

    /// <summary>Sprite behind the main screen while this pass is current.</summary>
    public string mainUIbg { get; init; } = "";

    /// <summary>Effect template on that background.</summary>
    public string mainUIeffect { get; init; } = "";

    /// <summary>Experience granted by the result.</summary>
    public float levelEXP { get; init; }

    /// <summary>1 or more marks a boss pass.</summary>
    public int bossLevel { get; init; }

    /// <summary>1 normal, 3 camp defence, 4 branch, 5 hard, 6 daily challenge, 7 and 8 evil origin, 9 vehicle.</summary>
    public int passType { get; init; }

    public int rewardType { get; init; }
    public int rewardCount { get; init; }
    public int missionName { get; init; }
    public int coinNum { get; init; }

    /// <summary>Chance in 10000 of the tenfold video offer.</summary>
    public int tenTimes { get; init; }

    /// <summary>Icon kind in the level-detail list.</summary>
    public int dtType { get; init; }

    /// <summary>Weapon-chip drops: drop id and count.</summary>
    public int[] chipParam { get; init; } = [];

    /// <summary>Camp-resource drops: drop id and count.</summary>
    public int[] sourceParam { get; init; } = [];

    /// <summary>Pairs of survivor id and the amount in its resource prop.</summary>
    public int[] sourceParam1 { get; init; } = [];

    /// <summary>The step-up material drops.</summary>
    public int[] stepUpFallParam { get; init; } = [];

    /// <summary>How many step-up materials drop.</summary>
    public int stepUpFallTimes { get; init; }

    /// <summary>Gold per hour of guarding the camp, with this as the last pass won.</summary>
    public double coinEfficiency { get; init; }

    /// <summary>Above 0: the first clear drops garbage props.</summary>
    public int garbageFallTimes { get; init; }

    /// <summary>Added to every monster's speed.</summary>
    public float moveSpeed { get; init; }
}
