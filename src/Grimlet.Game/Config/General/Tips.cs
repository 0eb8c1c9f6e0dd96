namespace Grimlet.Game;

/// <summary>Every text the player reads.</summary>
public sealed class Tips : Table<int, TipsItem>;

/// <summary>One text in every language; an empty language falls back to the default text.</summary>
public sealed class TipsItem : TableRecord
{
    public int id { get; init; }

    /// <summary>The default, English, text.</summary>
    public string txtcontent { get; init; } = "";

    public string zh { get; init; } = "";
    public string zh_tw { get; init; } = "";
    public string ja { get; init; } = "";
    public string ko { get; init; } = "";
    public string de { get; init; } = "";
    public string fr { get; init; } = "";
    public string ru { get; init; } = "";
    public string vi { get; init; } = "";

    public string In(string language) => Column<object>(language) is string { Length: > 0 } text ? text : txtcontent;
}
