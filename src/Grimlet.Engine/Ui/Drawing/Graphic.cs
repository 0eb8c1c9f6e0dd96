namespace Grimlet.Engine;

/// <summary>A widget that shows something in its rectangle: an <see cref="Image"/> or a <see cref="Text"/>.</summary>
public abstract class Graphic : Widget
{
    /// <summary>A text's colour, or the tint of an image.</summary>
    [NodeKey("color")]
    private Color? _color;

    /// <summary>A text's colour, or the tint of an image.</summary>
    public Color Color { get => OwnColor ?? DefaultColor; set => OwnColor = value; }

    /// <summary>The alpha of <see cref="Color"/>.</summary>
    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }

    /// <summary>Drains its colour.</summary>
    [NodeKey("grey")]
    public bool Grey { get; set; }

    /// <summary>What sizes its rectangle, if it does.</summary>
    internal abstract IContentSize? Content { get; }

    private protected virtual Color DefaultColor => Color.White;

    private protected Color? OwnColor { get => _color; set => _color = value; }

    internal abstract void Draw(in Brush brush);
}
