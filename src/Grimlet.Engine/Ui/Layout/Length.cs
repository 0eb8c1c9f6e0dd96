namespace Grimlet.Engine;

/// <summary>How a width or height is decided.</summary>
public enum Sizing
{
    /// <summary>As large as what it holds.</summary>
    Fit,

    /// <summary>So many canvas units.</summary>
    Fixed,

    /// <summary>All the room its parent has, shared with siblings that fill too.</summary>
    Fill,
}

/// <summary>A width or height. Content writes a number, <c>fit</c> or <c>fill</c>.</summary>
public readonly record struct Length(Sizing Mode, float Units = 0) : IContentValue<Length>
{
    public static readonly Length Fit = new(Sizing.Fit);
    public static readonly Length Fill = new(Sizing.Fill);

    public bool IsFill => Mode == Sizing.Fill;

    public static implicit operator Length(float units) => new(Sizing.Fixed, units);

    public static Length Read(ContentNode node, ContentLibrary content) => node.AsText() switch
    {
        "fit" => Fit,
        "fill" => Fill,
        _ => node.AsFloat(),
    };
}

/// <summary>A width and a height. Content writes <c>[width, height]</c>, or one length for both.</summary>
public readonly record struct Lengths(Length Width, Length Height) : IContentValue<Lengths>
{
    public static Lengths Read(ContentNode node, ContentLibrary content) => node switch
    {
        { IsScalar: true } => new Lengths(Length.Read(node, content), Length.Read(node, content)),
        { Items: [var width, var height] } => new Lengths(Length.Read(width, content), Length.Read(height, content)),
        _ => throw node.Error("expected [width, height]"),
    };
}
