using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>A row of items. Holding a gem or a weapon core shows what it does.</summary>
public sealed class ItemCards : Widget
{
    private const int TipNextLevel = 10041;
    private const int TipMaxLevel = 135001;

    [Bind] private ItemShowNode m_card = null!;
    [Bind] private Node m_Bubble = null!;
    [Bind] private Text m_BubbleDesc = null!, m_BubbleNext = null!, m_BubbleDescnext = null!;

    /// <param name="pairs">Item ids, each followed by its count.</param>
    public void Show(int[] pairs)
    {
        var known = pairs.Chunk(2).Where(pair => Tables.ItemData.Get(pair[0]) is not null);
        new RowPool<ItemShowNode>(m_card).Fill(known, (card, pair) =>
        {
            card.SetUiInfo(pair[0], pair[1]);
            card.Node.Require<GemBuyAcitveItemCtrl>().Init(() => GemPressCallBack(pair[0], card.Node.Child("BubblePos")), null);
        });
    }

    private void GemPressCallBack(int gemId, Node bubblePos)
    {
        var item = Tables.ItemData[gemId];
        bool isGem = ItemTypeConstVal.GemTypeMap.Contains(item.showtype);
        if (!isGem && item.showtype != ItemTypeConstVal.CORE)
            return;

        bool hasNext = isGem && gemId % 100 < GeneralSetting.Int(GeneralConfigConstVal.GEM_MAXLV);
        m_Bubble.Active = true;
        m_Bubble.Position = bubblePos.Position;
        m_BubbleDesc.Value = isGem ? GemBagUI.Describe(gemId) : Tip.Text(item.detailTip);
        m_BubbleNext.Node.Active = isGem;
        m_BubbleNext.Tip = hasNext ? TipNextLevel : TipMaxLevel;
        m_BubbleDescnext.Node.Active = hasNext;
        if (hasNext)
            m_BubbleDescnext.Value = GemBagUI.Describe(gemId + 1);
    }
}
