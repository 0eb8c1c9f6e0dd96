using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>Places its node's children in sibling order, leaving out the hidden and the anchored ones.</summary>
public abstract class Layout : Widget, IContentSize
{
    private readonly List<UiRect> _items = [];
    private Insets _padding;
    private Anchor _align = Anchor.Center;

    /// <summary>Room kept free inside the edges.</summary>
    [NodeKey("padding")]
    public Insets Padding { get => _padding; set => ChangeLayout(ref _padding, value); }

    /// <summary>Where the children gather when there is room to spare.</summary>
    [NodeKey("gather")]
    public Anchor Align { get => _align; set => ChangeLayout(ref _align, value); }

    float IContentSize.PreferredWidth => InnerWidth(Items()) + _padding.Total.X;

    float IContentSize.PreferredHeight(float width) => InnerHeight(Items(), width - _padding.Total.X) + _padding.Total.Y;

    internal void Arrange(Vector2 corner, Vector2 size) => Arrange(Items(), corner + _padding.Min, size - _padding.Total);

    private protected abstract float InnerWidth(ReadOnlySpan<UiRect> items);

    private protected abstract float InnerHeight(ReadOnlySpan<UiRect> items, float width);

    private protected abstract void Arrange(ReadOnlySpan<UiRect> items, Vector2 corner, Vector2 area);

    private ReadOnlySpan<UiRect> Items()
    {
        _items.Clear();
        for (int index = 0; index < Node.Children.Count; index++)
        {
            if (Node.Children[index].Rect is { Flows: true } child)
                _items.Add(child);
        }

        return CollectionsMarshal.AsSpan(_items);
    }
}
