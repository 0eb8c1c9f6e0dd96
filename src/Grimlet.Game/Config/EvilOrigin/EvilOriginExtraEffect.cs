namespace Grimlet.Game;

/// <summary>The extra effects of the event's rounds.</summary>
public sealed class EvilOriginExtraEffect : Table<int, EvilOriginExtraEffectItem>;

/// <summary>One effect.</summary>
public sealed class EvilOriginExtraEffectItem : TableRecord
{
    public int id { get; init; }
    public int name { get; init; }
    public string image_icon { get; init; } = "";
    public int effectTipId { get; init; }
    public string effectType { get; init; } = "";

    /// <summary>Its value for each grade.</summary>
    public float[] Param { get; init; } = [];
}
