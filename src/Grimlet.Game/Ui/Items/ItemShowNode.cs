namespace Grimlet.Game;

/// <summary>Any item by its id, as a picture with an amount. Every widget is optional, so a template has only those it wants.</summary>
public sealed class ItemShowNode : Widget
{
    private const int TipHeldOfNeeded = 10114;
    private const int TipGemLevel = 10113;

    [Bind] private Image? m_Middle, m_Icon, m_BigIcon, m_QualityIcon;
    [Bind] private Text? m_Num;
    [Bind] private Node? m_GemNode;

    /// <summary>Takes the frame of the item's quality.</summary>
    [Bind] private Image? m_Frame;

    [Bind] private Text? m_ItemName;

    /// <summary>Mystery gems of all levels share a name and a picture; this tells them apart.</summary>
    [Bind] private Text? m_GemLv;

    public int ItemId { get; private set; }

    /// <summary>Shows a main gun in its super form, whatever the player's own looks like; set it before showing.</summary>
    public bool IsSuperWeapon { get; set; }

    public Text? NumText => m_Num;

    public void SetUiInfo(int itemId)
    {
        ItemId = itemId;
        if (Tables.ItemData.Get(itemId) is not { } item)
            return;

        m_Frame?.SetSprite(FrameOf(item));
        m_ItemName?.Tip = item.sourceLanguage;
        m_GemLv?.Node.Active = item.showtype == ItemTypeConstVal.RANDOM_GEM;
        if (m_GemLv is { Node.Active: true })
            m_GemLv.Value = Tip.Text(TipGemLevel, item.lvParam);
        foreach (var picture in (Node?[])[m_Middle?.Node, m_BigIcon?.Node, m_Icon?.Node, m_QualityIcon?.Node, m_GemNode])
            picture?.Active = false;

        if (ItemTypeConstVal.GemTypeMap.Contains(item.showtype) && m_GemNode is not null)
        {
            m_GemNode.Active = true;
            GemNode.ShowUnder(m_GemNode, itemId);
        }
        else if (item.showtype == ItemTypeConstVal.CORE)
        {
            Show(m_Middle, item.image_grow);
            Show(m_Icon, item.image_icon);
            Show(m_QualityIcon, GameConstVal.NumToIcon[item.ranklevel]);
        }
        else
        {
            bool super = IsSuperWeapon && item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON;
            Show(m_BigIcon ?? m_Icon, super ? WeaponLook.Picture(item, super) : WeaponLook.Picture(item));
        }
    }

    public void SetUiInfo(int itemId, int itemNum) => SetUiInfo(itemId, $"{itemNum}");

    public void SetUiInfo(int itemId, double itemNum) => SetUiInfo(itemId, UiTools.FormateMoney(itemNum));

    public void SetUiInfo(ItemDTO item) => SetUiInfo(item.itemId, item.num);

    public void SetUiInfo(int itemId, string amount)
    {
        SetUiInfo(itemId);
        m_Num?.Value = amount;
    }

    /// <summary>With the amount as "×5".</summary>
    public void SetUiInfoXNum(int itemId, double itemNum) =>
        SetUiInfo(itemId, Tip.Text(CommonTips.TipTimes, UiTools.FormateMoney(itemNum)));

    /// <summary>With the amount as "held/needed", red when it is not enough.</summary>
    public void SetNWithNUiInfo(int itemId, double curNum, double needNum)
    {
        SetUiInfo(itemId, Tip.Text(TipHeldOfNeeded, UiTools.FormateMoney(curNum), UiTools.FormateMoney(needNum)));
        m_Num?.Color = ColorUtil.GetTextColor(curNum < needNum, ColorUtil.m_DeaultColor);
    }

    /// <summary>Pets and gadgets have no quality that the player sees, so their frames tell their rank.</summary>
    private static string FrameOf(ItemItem item)
    {
        bool isCompanion = ItemTypeConstVal.isWeapon(item.showtype) && item.showtype != ItemTypeConstVal.BASE_MAIN_WEAPON;
        return $"Frame/{(isCompanion && item.ranklevel > 0 ? item.ranklevel : item.qualevel + 1)}";
    }

    private static void Show(Image? image, string sprite)
    {
        image?.Node.Active = sprite.Length > 0;
        if (sprite.Length > 0)
            image?.SetSprite(sprite);
    }
}
