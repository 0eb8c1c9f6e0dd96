namespace Grimlet.Engine;

/// <summary>Picks a number by dragging its child "Handle" along its child "Track".</summary>
public sealed class Slider : Control, IDraggable
{
    [Bind] private UiRect _track = null!;
    [Bind] private Image _fill = null!;
    [Bind] private UiRect _handle = null!;

    /// <summary>The number that it starts at.</summary>
    [Tunable]
    private float _value;

    public event Action<float>? Changed;

    /// <summary>The number at the left end.</summary>
    [Tunable]
    public float Min { get; set; }

    /// <summary>The number at the right end.</summary>
    [Tunable]
    public float Max { get; set; } = 1;

    /// <summary>Whether it rounds.</summary>
    [Tunable]
    public bool WholeNumbers { get; set; }

    /// <summary>Setting it to something new tells the listeners, as dragging does.</summary>
    public float Value
    {
        get => Allowed(_value);
        set
        {
            float before = Value;
            Show(value);
            if (Value != before)
                Changed?.Invoke(Value);
        }
    }

    internal override CursorShape Cursor => CursorShape.Hand;

    /// <summary>Shows a number without telling the listeners.</summary>
    public void Show(float value) => _value = Allowed(value);

    public override void OnPointerDown(in PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        OnDrag(pointer);
    }

    public void OnDrag(in PointerEvent pointer)
    {
        if (Interactable)
        {
            float x = World.Get<UiSystem>().ScreenToLocal(_track.Node, pointer.Position).X;
            Value = Maths.Lerp(Min, Max, Maths.InverseLerp(_track.Min.X, _track.Max.X, x));
        }
    }

    protected override void OnEnable() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        _fill.Fill = Maths.InverseLerp(Min, Max, Value);
        _handle.AnchoredPosition = new Vector2((_fill.Fill - 0.5f) * _track.Size.X, 0);
    }

    private float Allowed(float value) => MathF.Max(Min, MathF.Min(WholeNumbers ? MathF.Round(value) : value, Max));
}
