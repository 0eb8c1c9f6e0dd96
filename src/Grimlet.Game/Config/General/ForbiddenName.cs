namespace Grimlet.Game;

/// <summary>Words that a player's name may not contain.</summary>
public sealed class ForbiddenName : Table<int, ForbiddenNameItem>;

/// <summary>A group of forbidden words.</summary>
public sealed class ForbiddenNameItem : TableRecord
{
    public int tag { get; init; }
    public string[] name { get; init; } = [];
}
