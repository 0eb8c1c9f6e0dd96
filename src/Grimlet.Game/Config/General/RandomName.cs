namespace Grimlet.Game;

/// <summary>Names proposed to the player and given to simulated rivals, numbered from 1 without gaps.</summary>
public sealed class RandomName : Table<int, RandomNameItem>;

/// <summary>One name in every language.</summary>
public sealed class RandomNameItem : TableRecord
{
    public int id { get; init; }
    public string en { get; init; } = "";
    public string zh { get; init; } = "";
    public string zh_tw { get; init; } = "";
    public string ja { get; init; } = "";
    public string ko { get; init; } = "";
    public string de { get; init; } = "";
    public string fr { get; init; } = "";
    public string ru { get; init; } = "";
}
