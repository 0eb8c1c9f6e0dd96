using System.Text;

namespace Grimlet.Engine;

/// <summary>
/// One line that the player types into after tapping it. The first tap selects all of it, so that typing replaces it. Enter submits it; a
/// tap elsewhere only ends the editing.
/// </summary>
public sealed class InputField : Control
{
    private const float BlinkSeconds = 1;

    private readonly List<Rune> _characters = [];

    [Bind] private Text _typed = null!;
    [Bind] private Image _caret = null!, _selection = null!;

    private int _caretIndex;
    private float _blink;

    /// <summary>Raised at every change of the text.</summary>
    public event Action<string>? Changed;

    /// <summary>Raised by Enter.</summary>
    public event Action<string>? Submitted;

    /// <summary>The most characters that can be typed.</summary>
    [Tunable]
    public int MaxLength { get; set; } = 32;

    /// <summary>Whether only digits, a sign and a decimal point can be typed.</summary>
    [Tunable]
    public bool Numeric { get; set; }

    /// <summary>The hint that shows while it is empty.</summary>
    [Bind]
    public Text Placeholder { get; private set; } = null!;

    /// <summary>Setting it to something new tells the listeners, as typing does.</summary>
    public string Value
    {
        get => _typed.Value;
        set
        {
            if (value != Value)
            {
                Show(value);
                Changed?.Invoke(value);
            }
        }
    }

    public bool HasFocus => World.Get<UiSystem>().FocusedField == this;

    internal override CursorShape Cursor => CursorShape.Text;

    /// <summary>Shows a text without telling the listeners. The caret stays where it is, so a listener may correct what is being typed.</summary>
    public void Show(string value)
    {
        _characters.Clear();
        _characters.AddRange(value.EnumerateRunes());
        _caretIndex = Math.Min(_caretIndex, _characters.Count);
        ShowCharacters();
    }

    /// <summary>Gives it the keyboard.</summary>
    public void Focus()
    {
        var ui = World.Get<UiSystem>();
        _selection.Enabled = ui.FocusedField != this && _characters.Count > 0;
        if (ui.FocusedField != this)
            ui.FocusedField?.DropFocus();

        (ui.FocusedField, _caretIndex, _blink) = (this, _characters.Count, 0);
    }

    public override void OnPointerDown(in PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (Interactable)
            Focus();
    }

    protected override void OnCreate() => Show(Value);

    protected override void OnDisable()
    {
        base.OnDisable();
        DropFocus();
    }

    protected override void OnUpdate()
    {
        if (!HasFocus)
            return;

        Edit();
        _blink = (_blink + Time.UnscaledDelta) % BlinkSeconds;
        _caret.Enabled = _blink < BlinkSeconds / 2;
        _caret.Rect.AnchoredPosition = new Vector2(_typed.CaretX(_caretIndex), 0);
        float left = _typed.CaretX(0), right = _typed.CaretX(_characters.Count);
        (_selection.Rect.Width, _selection.Rect.AnchoredPosition) = (right - left, new Vector2((left + right) / 2, 0));
        if (Input.PointerPressed && World.Get<UiSystem>().TapTarget(Input.PointerPosition) != Node)
        {
            DropFocus();
        }
        else if (Input.WasPressed(Key.Enter))
        {
            DropFocus();
            Submitted?.Invoke(Value);
        }
    }

    private void Edit()
    {
        bool changed = false;
        Rune[] typed = [.. Input.TypedText.EnumerateRunes().Where(Takes)];
        if (_selection.Enabled && (typed.Length > 0 || Input.WasTyped(Key.Backspace) || Input.WasTyped(Key.Delete)))
        {
            _characters.Clear();
            (_caretIndex, changed) = (0, true);
        }

        foreach (var character in typed.Take(MaxLength - _characters.Count))
        {
            _characters.Insert(_caretIndex++, character);
            changed = true;
        }

        int erased = Input.WasTyped(Key.Backspace) ? _caretIndex - 1 : Input.WasTyped(Key.Delete) ? _caretIndex : -1;
        if (erased >= 0 && erased < _characters.Count)
        {
            _characters.RemoveAt(erased);
            (_caretIndex, changed) = (erased, true);
        }

        MoveCaret();
        if (changed)
        {
            _selection.Enabled = false;
            _blink = 0;
            ShowCharacters();
            Changed?.Invoke(Value);
        }
    }

    private bool Takes(Rune character) =>
        Numeric ? character.Value is (>= '0' and <= '9') or '-' or '.' : !Rune.IsControl(character);

    private void MoveCaret()
    {
        int step = Input.WasTyped(Key.Left) ? -1
            : Input.WasTyped(Key.Right) ? 1
            : Input.WasTyped(Key.Home) ? -_characters.Count
            : Input.WasTyped(Key.End) ? _characters.Count
            : 0;
        _caretIndex = Math.Clamp(_caretIndex + step, 0, _characters.Count);
        _blink = step == 0 ? _blink : 0;
        _selection.Enabled &= step == 0;
    }

    private void ShowCharacters()
    {
        _typed.Value = string.Concat(_characters);
        Placeholder.Enabled = _characters.Count == 0;
    }

    private void DropFocus()
    {
        _caret.Enabled = _selection.Enabled = false;
        if (HasFocus)
            World.Get<UiSystem>().FocusedField = null;
    }
}
