namespace Grimlet.Engine;

/// <summary>Fades, greys or numbs everything on and below its node at once.</summary>
public sealed class UiGroup : Widget
{
    /// <summary>Opacity, multiplied with that of the groups above.</summary>
    [NodeKey("alpha")]
    public float Alpha { get; set; } = 1;

    /// <summary>Drains all colour.</summary>
    [Tunable]
    public bool Grey { get; set; }

    /// <summary>Off, the pointer passes through the whole group.</summary>
    [Tunable]
    public bool Touchable { get; set; } = true;
}
