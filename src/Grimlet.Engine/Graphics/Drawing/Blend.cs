namespace Grimlet.Engine;

/// <summary>How a quad meets what is behind it.</summary>
public enum Blend
{
    /// <summary>Covers it by the quad's alpha.</summary>
    Normal,

    /// <summary>Only brightens it, more softly than adding would: for glows.</summary>
    Screen,

    /// <summary>Covers it wholly, ignoring alpha. Much the cheapest: for backdrops.</summary>
    Opaque,
}
