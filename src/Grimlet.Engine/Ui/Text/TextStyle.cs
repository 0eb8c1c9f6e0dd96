namespace Grimlet.Engine;

/// <summary>A named look for text, from the theme.</summary>
public sealed record TextStyle(float Size, Color Color) : IContentValue<TextStyle>
{
    public FontWeight Weight { get; init; } = FontWeight.Black;

    /// <summary>Whether letters have an ink outline, which keeps them readable on any background.</summary>
    public bool Outline { get; init; }

    /// <summary>Makes the outline thicker, so that it closes the gaps between letters over something bright.</summary>
    public float OutlineScale { get; init; } = 1;

    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>A second colour that letters fade to at their feet.</summary>
    public Color? FootColor { get; init; }

    /// <summary>Ems added between letters.</summary>
    public float Tracking { get; init; }

    public bool Capitals { get; init; }

    public static TextStyle Read(ContentNode node, ContentLibrary content) => content.Catalog<TextStyles>().Require(node);
}
