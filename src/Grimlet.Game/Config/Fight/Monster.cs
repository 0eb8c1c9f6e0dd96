namespace Grimlet.Game.Data;

/// <summary>The kinds of monster.</summary>
public sealed class Monster : Table<int, MonsterItem>;
