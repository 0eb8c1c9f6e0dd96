namespace Grimlet.Game;

/// <summary>On a fight's camera: darkens the picture outside circles around a few targets, for passes with a limited view.</summary>
public sealed class DarkEffect : Darkness
{
    private const int MaxItems = 9;

    /// <summary>Radii are pixels of a screen 750 high, scaled by the whole times that it fits into ours.</summary>
    private const int Factor = Screen.LeastHeight / 750;

    /// <summary>The width of a circle's soft edge.</summary>
    [Tunable] private int _smoothLength = 20;

    [Tunable] private Color _darkColor = Color.Black;

    private readonly List<Item> _items = [];

    protected override Color Shade => _darkColor;

    protected override float Softness => Factor * _smoothLength;

    /// <summary>Lights a circle around a node; false when there are too many already.</summary>
    public bool AddFocus(Node node, int radius)
    {
        if (_items.Count >= MaxItems)
            return false;

        int vacant = _items.FindIndex(item => !item.target.IsAlive());
        if (vacant >= 0)
            _items[vacant] = new Item(node, radius);
        else
            _items.Add(new Item(node, radius));
        return true;
    }

    public bool LostFocus(Node node)
    {
        int index = node.IsAlive() ? _items.FindIndex(item => item.target == node) : -1;
        if (index >= 0)
            _items.RemoveAt(index);
        return index >= 0;
    }

    /// <summary>Whether a place on the map lies outside all the light.</summary>
    public bool Hides(Vector3 position)
    {
        if (!Enabled || Camera.Main is not { } camera || !_items.Exists(item => item.target.IsAlive()))
            return false;

        var spot = camera.WorldToScreen(position).XY();
        return !_items.Exists(item => item.target.IsAlive()
            && Vector2.Distance(camera.WorldToScreen(item.target.Position).XY(), spot) < Factor * item.radius);
    }

    protected override void FindCircles(Camera camera, List<LitCircle> circles)
    {
        foreach (var (target, radius) in _items)
        {
            if (target.IsAlive())
                circles.Add(new LitCircle(camera.WorldToScreen(target.Position).XY(), Factor * radius));
        }
    }

    private readonly record struct Item(Node target, int radius);
}
