namespace Grimlet.Engine;

/// <summary>Runs the canvases: routes the pointer, settles layouts, draws, and answers what is where on the screen.</summary>
public sealed partial class UiSystem : WorldSystem
{
    private readonly List<Canvas> _canvases = [];
    private readonly DrawOrder _order = new();
    private readonly PointerRouter _router;
    private ITextSource? _textSource;
    private int _screenHeight = Screen.Height;

    public UiSystem()
    {
        _router = new PointerRouter(this);
        World.Get<RenderSystem>().DrawUi += Draw;
    }

    /// <summary>
    /// Raised when the player works any button, toggle or drop-down, before its own listeners: the place for a click sound.
    /// </summary>
    public event Action<Control>? ControlUsed;

    /// <summary>Where tips and the font come from.</summary>
    public ITextSource? TextSource
    {
        get => _textSource;
        set
        {
            _textSource = value;
            RefreshTexts();
        }
    }

    /// <summary>The field that takes the keyboard, if one does.</summary>
    public InputField? FocusedField { get; internal set; }

    internal Markup Markup { get; } = new();

    /// <summary>Makes every text, shown or not, read its tip and font again. Call it when the language has changed.</summary>
    public void RefreshTexts()
    {
        foreach (var root in World.RootList)
            root.GetAllInChildren<Text>(includeInactive: true).ForEach(text => text.Invalidate());
    }

    internal string GetTip(int id) => _textSource?.GetTip(id) ?? $"#{id}";

    internal void Add(Canvas canvas) => _canvases.Add(canvas);

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    internal void NotifyUsed(Control control) => ControlUsed?.Invoke(control);

    protected internal override void OnInput() => _router.Update();

    protected internal override void OnLayout()
    {
        if (_screenHeight != Screen.Height)
        {
            _screenHeight = Screen.Height;
            _canvases.ForEach(canvas => canvas.Rect.MarkDirty());
        }

        for (int index = 0; index < _canvases.Count; index++)
        {
            _canvases[index].Stand();
            _canvases[index].Rect.Settle();
        }
    }

    private static void DrawNode(DrawList list, in Placement place)
    {
        list.Ui.Clip = place.Clip;
        foreach (var component in place.Node.Components)
        {
            if (component is Graphic { IsRunning: true, Alpha: > 0 } graphic && IsInSight(place, graphic.Rect))
                graphic.Draw(new Brush(list, place));
            else if (component is { IsRunning: true } and IUiDrawable drawable && Matrix4x4.Invert(place.Node.ToWorld, out var fromWorld))
                drawable.DrawInUi(list.Ui, fromWorld * place.ToScreen, place.Tint.A);
        }
    }

    private static bool IsInSight(in Placement place, UiRect rect)
    {
        // Outlines reach a little beyond their rectangle.
        var reach = new Vector2(16);
        var bounds = place.Bounds(rect);
        return !new ScreenRect(bounds.Min - reach, bounds.Max + reach).Intersect(place.Clip).IsEmpty;
    }

    private void Draw(DrawList list)
    {
        // The window may have been resized since the last frame, or while the game stands still.
        if (_screenHeight != Screen.Height)
            OnLayout();

        var order = _order.Rebuild(_canvases);
        foreach (ref readonly var place in order)
        {
            if (place.Tint.A > 0 && !place.Clip.IsEmpty)
                DrawNode(list, place);
        }

        list.Ui.Clip = ScreenRect.Whole;
        var control = PointerRouter.PressTarget(Topmost(order, Input.PointerPosition))?.Get<Control>();
        Input.Cursor = control is { Interactable: true } ? control.Cursor : CursorShape.Arrow;
    }
}
