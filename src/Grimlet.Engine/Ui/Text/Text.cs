using System.Diagnostics.CodeAnalysis;

namespace Grimlet.Engine;

/// <summary>Shows a string or a tip. It wraps at its rectangle's width, and shrinks when that is not enough to fit.</summary>
public sealed partial class Text : Graphic, IContentSize
{
    /// <summary>How far a text may shrink, as a share of its size.</summary>
    private const float SmallestShare = 0.55f;

    private static readonly Vector2 s_unbounded = new(float.PositiveInfinity);

    private readonly TextLayout _layout = new();

    /// <summary>What it shows, in place of a tip.</summary>
    [NodeKey("text")]
    private string? _value;

    /// <summary>The id of the tip that it shows in the current language.</summary>
    [NodeKey("tip")]
    private int _tip;

    /// <summary>The height of an em in canvas units, where the style's will not do.</summary>
    [NodeKey("fontSize")]
    private float? _fontSize;

    /// <summary>Whether letters have an ink outline, whatever the style says.</summary>
    [NodeKey("outline")]
    private bool? _outline;

    private TextStyle? _style;
    private Font? _font;
    private bool _wrap = true;
    private bool _tags = true;
    private float _lineSpacing = 1;
    private bool _lettersRead;
    private Vector2? _fittedTo;

    /// <summary>What it shows. Setting it takes the place of the tip, also after a change of language.</summary>
    [AllowNull]
    public string Value
    {
        get => _value ?? (_tip == 0 ? "" : World.Get<UiSystem>().GetTip(_tip));
        set => Change(ref _value, value ?? "");
    }

    /// <summary>The id of a tip to show in whatever language is current; 0 for none.</summary>
    public int Tip
    {
        get => _tip;
        set
        {
            Change(ref _tip, value);
            Change(ref _value, null);
        }
    }

    /// <summary>Its size, colour, weight and outline, unless they are set on their own.</summary>
    [NodeKey("style")]
    public TextStyle Style { get => _style ??= World.Content.Catalog<TextStyles>().Default; set => Change(ref _style, value); }

    public float FontSize { get => _fontSize ?? Style.Size; set => Change(ref _fontSize, value); }

    public bool Outline { get => _outline ?? Style.Outline; set => _outline = value; }

    /// <summary>The colour of the outline; the style's unless set.</summary>
    [Tunable]
    public Color? OutlineColor { get; set; }

    /// <summary>Where the lines sit in the rectangle.</summary>
    [NodeKey("align")]
    public Anchor Align { get; set; } = Anchor.Center;

    /// <summary>Off, it stays on one line.</summary>
    [NodeKey("wrap")]
    public bool Wrap { get => _wrap; set => Change(ref _wrap, value); }

    /// <summary>Off, tags are shown as they stand: for what players have typed.</summary>
    [Tunable]
    public bool Tags { get => _tags; set => Change(ref _tags, value); }

    /// <summary>Multiplies the distance between lines.</summary>
    [Tunable]
    public float LineSpacing { get => _lineSpacing; set => Change(ref _lineSpacing, value); }

    /// <summary>A font of its own; without one it has that of the current language.</summary>
    public Font? Font { get => _font; set => Change(ref _font, value); }

    /// <summary>Whether it sticks out of its rectangle even at its smallest.</summary>
    public bool Overflows => Fit(Rect.Size).Overflows;

    /// <summary>The size that it has shrunk to.</summary>
    public float ShownSize => Fit(Rect.Size).FontSize;

    public int LineCount => Fit(Rect.Size).Lines.Length;

    /// <summary>The room that its lines take.</summary>
    public Vector2 Extent => Fit(Rect.Size).Extent;

    /// <summary>The characters that no font on this machine has.</summary>
    public string MissingCharacters => string.Concat(Fit(Rect.Size).Letters
        .Where(letter => letter.Glyph is { IsMissing: true })
        .Select(letter => char.ConvertFromUtf32(letter.CodePoint)));

    float IContentSize.PreferredWidth => MathF.Ceiling(Fit(s_unbounded).Extent.X);

    internal override IContentSize Content => this;

    private protected override Color DefaultColor => Style.Color;

    float IContentSize.PreferredHeight(float width) => MathF.Ceiling(Fit(s_unbounded with { X = width }).Extent.Y);

    /// <summary>Reads its tip and its font again.</summary>
    internal void Invalidate()
    {
        _lettersRead = false;
        _fittedTo = null;
        Rect.MarkDirty();
    }

    private void Change<T>(ref T setting, T value)
    {
        if (ChangeLayout(ref setting, value))
        {
            _lettersRead = false;
            _fittedTo = null;
        }
    }

    private TextLayout Fit(Vector2 box)
    {
        if (!_lettersRead)
        {
            var system = World.Get<UiSystem>();
            system.Markup.Read(Value, _font ?? system.TextSource?.Font ?? Font.Default, Style, FontSize, _tags, _layout.Letters);
            _layout.Tracking = Style.Tracking;
            _layout.LineSpacing = _lineSpacing;
            _lettersRead = true;
        }

        if (_fittedTo != box)
        {
            _layout.Fit(box, FontSize, FontSize * SmallestShare, _wrap);
            if (_wrap && float.IsFinite(box.Y))
                _layout.EvenOutLines(box.X);

            _fittedTo = box;
        }

        return _layout;
    }
}
