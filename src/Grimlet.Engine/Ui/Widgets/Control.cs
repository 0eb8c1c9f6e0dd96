namespace Grimlet.Engine;

/// <summary>The states in which a control's plate looks different.</summary>
internal enum ControlState
{
    Normal,
    Pressed,
    Disabled,
}

/// <summary>How a control and all on it are drawn: dimmed by <c>Shade</c>, and with its children <c>Sink</c> units lower.</summary>
internal readonly record struct ControlLook(float Shade, float Sink, bool Grey = false)
{
    public static readonly ControlLook Normal = new(1, 0);
}

/// <summary>A widget that the player works. It shows when it is pressed or disabled, and stops the pointer either way.</summary>
public abstract class Control : Widget, IPressHandler, IHoverHandler
{
    private static readonly ControlLook s_pressedPlate = new(1, 8);
    private static readonly ControlLook s_pressed = new(0.8f, 3);
    private static readonly ControlLook s_disabledPlate = new(0.88f, 0);
    private static readonly ControlLook s_disabled = new(0.7f, 0, Grey: true);

    private bool _interactable = true;
    private bool _hovered;

    /// <summary>Off, it looks disabled and does nothing.</summary>
    [NodeKey("interactable")]
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            RefreshLook();
        }
    }

    /// <summary>Off, it looks the same in every state: for backdrops and other unseen touch areas.</summary>
    [Tunable]
    public bool ShowsState { get; set; } = true;

    /// <summary>The image on its own node, if there is one.</summary>
    public Image? Image => Node.Get<Image>();

    /// <summary>Whether the pointer went down on it and is not up yet.</summary>
    public bool IsHeld { get; private set; }

    internal virtual CursorShape Cursor => ShowsState ? CursorShape.Hand : CursorShape.Arrow;

    public virtual void OnPointerDown(in PointerEvent pointer) => SetPointer(held: true, hovered: true);

    public virtual void OnPointerUp(in PointerEvent pointer) => SetPointer(held: false, _hovered);

    public void OnPointerEnter(in PointerEvent pointer) => SetPointer(IsHeld, hovered: true);

    public void OnPointerExit(in PointerEvent pointer) => SetPointer(IsHeld, hovered: false);

    protected override void OnEnable() => RefreshLook();

    protected override void OnDisable() => SetPointer(held: false, hovered: false);

    /// <summary>Says whether the control may act on the player's tap, and if so announces it.</summary>
    private protected bool TryUse()
    {
        if (_interactable)
            World.Get<UiSystem>().NotifyUsed(this);

        return _interactable;
    }

    private void SetPointer(bool held, bool hovered)
    {
        (IsHeld, _hovered) = (held, hovered);
        RefreshLook();
    }

    private void RefreshLook()
    {
        var state = !ShowsState ? ControlState.Normal
            : !_interactable ? ControlState.Disabled
            : IsHeld && _hovered ? ControlState.Pressed
            : ControlState.Normal;
        Image?.State = state;
        Rect.Look = state switch
        {
            ControlState.Pressed => Image?.Sprite?.Pressed is null ? s_pressed : s_pressedPlate,
            ControlState.Disabled => Image?.Sprite?.Pressed is null ? s_disabled : s_disabledPlate,
            _ => ControlLook.Normal,
        };
    }
}
