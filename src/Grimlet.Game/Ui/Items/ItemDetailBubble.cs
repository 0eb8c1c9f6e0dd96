namespace Grimlet.Game;

/// <summary>Says what an item does, over its icon.</summary>
public sealed class ItemDetailBubble : Widget
{
    private const int TipNextLevel = 10041;
    private const int TipTopLevel = 124200;

    /// <summary>How near to the screen's edge the bubble's middle may come.</summary>
    private const float EdgeDistance = 310f;

    [Bind] private Text m_BubbleDesc = null!, m_BubbleNext = null!, m_BubbleDescnext = null!;
    [Bind] private Node m_BubbleContent = null!;

    /// <summary>A gem's description with its numbers.</summary>
    public static string Describe(ItemItem gem) => Tip.Text(gem.detailTip, [.. gem.itemParam.Cast<object>()]);

    /// <summary>Makes a long press on an item's cell show this bubble over it, and a tap too unless that does something else.</summary>
    public void Explain(ItemShowNode cell, Action? tapped = null)
    {
        cell.Node.GetOrAdd<GemBuyAcitveItemCtrl>().Init(ShowThis, tapped ?? ShowThis);

        void ShowThis() => Show(cell.ItemId, cell.Node.Position);
    }

    /// <summary>Shows the bubble at a world position; nothing for an item without a description.</summary>
    public void Show(int itemId, Vector3 position)
    {
        if (Tables.ItemData[itemId].detailTip > 0)
            ShowAnyItem(itemId, position);
    }

    public void ShowAnyItem(int itemId, Vector3 position)
    {
        var item = Tables.ItemData[itemId];
        bool isGem = ItemTypeConstVal.GemTypeMap.Contains(item.showtype);
        bool hasNext = isGem && GemMgr.LevelOf(itemId) < GeneralSetting.Int(GeneralConfigConstVal.GEM_MAXLV);
        m_BubbleDesc.Value = isGem ? Describe(item) : $"{Tip.ItemName(itemId)}\n{ItemUse.Explain(item, item.detailTip)}";
        m_BubbleNext.Node.Active = isGem;
        m_BubbleNext.Value = hasNext ? Tip.Text(TipNextLevel) : Tip.Text(TipTopLevel);
        m_BubbleDescnext.Node.Active = hasNext;
        m_BubbleDescnext.Value = hasNext ? Describe(Tables.ItemData[itemId + 1]) : "";

        Node.Active = true;
        Node.Position = position;
        float x = World.Get<UiSystem>().PositionOnScreen(Node).X;
        m_BubbleContent.LocalPosition =
            m_BubbleContent.LocalPosition with { X = Math.Clamp(x, EdgeDistance, Screen.Width - EdgeDistance) - x };
    }
}
