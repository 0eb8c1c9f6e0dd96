namespace Grimlet.Game;

/// <summary>Main-screen buttons that show only under a condition.</summary>
public sealed class MainUIIcon : Table<string, MainUIIconItem>;

/// <summary>One button.</summary>
public sealed class MainUIIconItem : TableRecord
{
    /// <summary>The button's node name without "m_".</summary>
    public string id { get; init; } = "";

    public float[] condition { get; init; } = [];
}
