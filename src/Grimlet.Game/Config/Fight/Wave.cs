namespace Grimlet.Game.Data;

/// <summary>The spawn waves.</summary>
public sealed class Wave : Table<int, WaveItem>;
