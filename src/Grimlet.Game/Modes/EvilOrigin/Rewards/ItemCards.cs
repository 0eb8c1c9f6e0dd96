namespace Grimlet.Game;

/// <summary>A panel's row of items. Holding a gem or a weapon core shows what it does.</summary>
public sealed class ItemCards : Widget
{
    [Bind] private ItemShowNode m_card = null!;
    [Bind] private ItemDetailBubble m_Bubble = null!;

    /// <param name="pairs">Item ids, each followed by its count.</param>
    public void Show(int[] pairs)
    {
        var known = pairs.Chunk(2).Where(pair => Tables.ItemData.Get(pair[0]) is not null);
        new RowPool<ItemShowNode>(m_card).Fill(known, (card, pair) =>
        {
            card.SetUiInfo(pair[0], pair[1]);
            m_Bubble.Explain(card);
        });
    }
}
