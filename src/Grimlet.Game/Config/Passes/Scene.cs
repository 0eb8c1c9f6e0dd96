namespace Grimlet.Game;

/// <summary>The chapters.</summary>
public sealed class Scene : Table<int, SceneItem>;

/// <summary>One chapter.</summary>
public sealed class SceneItem : TableRecord
{
    public int ID { get; init; }
    public int sceneNum { get; init; }

    /// <summary>For whoever edits the table. Players read <see cref="nameTip"/>.</summary>
    public string sceneName { get; init; } = "";

    /// <summary>Tip id of the name.</summary>
    public int nameTip { get; init; }

    public int passCount { get; init; }

    /// <summary>The side passes that the chapter offers.</summary>
    public int[] missionWaveID { get; init; } = [];

    /// <summary>Chance in 10000 of each side pass.</summary>
    public int[] missionWaveRate { get; init; } = [];

    /// <summary>Seconds for each new side-pass offer.</summary>
    public int missionInterval { get; init; }

    /// <summary>Most offers held at once.</summary>
    public int missionLimit { get; init; }

    public string bgmName { get; init; } = "";
    public float bgmVolumn { get; init; }
}
