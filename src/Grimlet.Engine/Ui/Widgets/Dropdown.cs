/*
 * Keeps an index into a list of strings and shows the string at that index as its caption. A tap
 * opens the popup and clones one row per option; these rows last only until the popup closes.
 * Tapping a row closes the popup and then sets the index, which raises the change event, while a
 * tap outside or disabling the control just closes it.
 */
namespace Grimlet.Engine;

/// <summary>Shows one of several options, and a list of them all when tapped.</summary>
public sealed class Dropdown : Control, ITapHandler
{
    private readonly List<Node> _rows = [];

    [Bind] private Text _caption = null!;
    [Bind] private Node _popup = null!;
    [Bind] private Button _outside = null!;
    [Bind] private ScrollView _list = null!;
    [Bind] private Node _option = null!;

    /// <summary>What there is to choose from.</summary>
    [Tunable]
    private string[] _options = [];

    private int _index;

    public event Action<int>? Changed;

    /// <summary>Setting them chooses the first.</summary>
    public IReadOnlyList<string> Options
    {
        get => _options;
        set
        {
            _options = [.. value];
            Show(0);
        }
    }

    /// <summary>Setting it to something new tells the listeners, as choosing does.</summary>
    public int Index
    {
        get => _index;
        set
        {
            // Compared after clamping: with three options and index 2, setting 9 gives 2 again and
            // raises nothing.
            int before = _index;
            Show(value);
            if (_index != before)
                Changed?.Invoke(_index);
        }
    }

    /// <summary>The chosen option; empty when there are none.</summary>
    public string Value => _options.ElementAtOrDefault(_index) ?? "";

    /// <summary>Chooses an option without telling the listeners.</summary>
    public void Show(int index)
    {
        // The lower bound is applied last, so an empty list gives 0 rather than -1.
        _index = Math.Max(Math.Min(index, _options.Length - 1), 0);
        _caption.Value = Value;
    }

    void ITapHandler.OnTap(in PointerEvent pointer)
    {
        // TryUse comes last because it announces the use, which must not happen when nothing will
        // open.
        if (_options.Length > 0 && !_popup.Active && TryUse())
            Open();
    }

    protected override void OnCreate()
    {
        _outside.OnClick(Close);
        Show(_index);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    private void Open()
    {
        // Rows keep the order of the options, so the chosen index also finds its row below.
        _rows.AddRange(_options.Select(AddRow));
        _popup.Active = true;
        bool opensUpward = World.Get<UiSystem>().PositionOnScreen(Node).Y < Screen.Height / 2f;
        // Half of both heights: 80 and 400 put the list 240 up or down.
        _list.Rect.AnchoredPosition = new Vector2(0, (Rect.Size.Y + _list.Rect.Size.Y) / (opensUpward ? 2 : -2));
        _list.ScrollTo(_rows[_index], 0.5f);
    }

    private Node AddRow(string option, int index)
    {
        var row = _option.Clone(_option.Parent);
        row.Name = $"Option{index}";
        row.Active = true;
        var button = row.Require<Button>();
        button.Label!.Value = option;
        button.Image?.Enabled = index == _index;
        button.OnClick(() =>
        {
            // Closing first lets listeners find the popup shut and its rows gone.
            Close();
            Index = index;
        });
        return row;
    }

    private void Close()
    {
        _popup.Active = false;
        _rows.ForEach(row => row.DestroyNow());
        _rows.Clear();
    }
}
