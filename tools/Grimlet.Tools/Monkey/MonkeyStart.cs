namespace Grimlet.Tools;

/// <summary>How far the monkey's player has come before it takes over.</summary>
public enum MonkeyStart
{
    Fresh,
    Mid,
    Late,

    /// <summary>In front of one of the gallery's panels, many of which chance would seldom open. The seed counts through them.</summary>
    Gallery,
}
