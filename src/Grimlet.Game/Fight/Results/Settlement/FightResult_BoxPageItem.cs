using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>One reward of the clearance box.</summary>
public sealed class FightResult_BoxPageItem : Widget
{
    private const int TipGemLevel = 10113;

    [Bind(".")] private ItemShowNode m_Item = null!;
    [Bind] private Text m_GemLv = null!;
    [Bind] private Node m_BoxPageRim = null!;

    public bool IsLit { get => m_BoxPageRim.Active; set => m_BoxPageRim.Active = value; }

    public void Show(ItemDTO reward)
    {
        var item = Tables.ItemData[reward.itemId];
        m_Item.SetUiInfo(item.id, (int)reward.num);
        m_GemLv.Value = item.showtype == ItemTypeConstVal.RANDOM_GEM ? Tip.Text(TipGemLevel, item.lvParam) : "";
        IsLit = false;
    }
}
