namespace Grimlet.Engine;

/// <summary>From where an image grows with its <see cref="Image.Fill"/>.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>Like a clock's hand, from twelve.</summary>
    Clockwise,

    CounterClockwise,
}

/// <summary>
/// Shows a sprite or, given only a colour, a box. A sliced sprite stretches between its borders; others keep their shape.
/// </summary>
public sealed partial class Image : Graphic, IContentSize
{
    private Sprite? _sprite;
    private float _fill = 1;

    /// <summary>What it shows.</summary>
    [NodeKey("sprite")]
    public Sprite? Sprite { get => _sprite; set => ChangeLayout(ref _sprite, value); }

    /// <summary>How much of it shows, from 0 to 1.</summary>
    [NodeKey("fill")]
    public float Fill { get => _fill; set => _fill = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1); }

    /// <summary>From where it fills.</summary>
    [NodeKey("fillFrom")]
    public FillFrom FillFrom { get; set; }

    /// <summary>Covers the whole rectangle even if that distorts the sprite. Soft sprites always do.</summary>
    [NodeKey("stretch")]
    public bool Stretch { get; set; }

    /// <summary><c>screen</c> makes it a light that only brightens; <c>opaque</c> makes a backdrop cheap.</summary>
    [NodeKey("blend")]
    public Blend Blend { get; set; }

    float IContentSize.PreferredWidth =>
        Rect.Height.Mode == Sizing.Fixed ? Rect.Height.Units * _sprite!.Size.X / _sprite.Size.Y : _sprite!.Size.X;

    /// <summary>Drawn in place of the sprite for as long as it is set.</summary>
    public Sprite? StandIn { get; set; }

    /// <summary>Shown in place of the sprite while a control is pressed or disabled.</summary>
    internal ControlState State { get; set; }

    /// <summary>Plates and plain colours take the size of what is on them.</summary>
    internal override IContentSize? Content => _sprite is { IsSliced: false } ? this : null;

    /// <summary>Multiplies the sprite's colours; without a sprite, the colour of the box.</summary>
    [NodeKey("tint")]
    private Color? Tint { get => OwnColor; set => OwnColor = value; }

    /// <summary>Shows the sprite of that path; a path that leads nowhere is logged.</summary>
    public void SetSprite(string path) => Sprite = Sprite.Load(path);

    float IContentSize.PreferredHeight(float width) => width * _sprite!.Size.Y / _sprite.Size.X;
}
