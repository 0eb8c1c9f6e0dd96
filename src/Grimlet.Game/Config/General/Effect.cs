namespace Grimlet.Game;

/// <summary>Template and sprite paths by effect name.</summary>
public sealed class Effect : Table<string, EffectItem>;

/// <summary>One named path.</summary>
public sealed class EffectItem : TableRecord
{
    public string id { get; init; } = "";
    public string path { get; init; } = "";
}
