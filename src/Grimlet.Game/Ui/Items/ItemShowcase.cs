namespace Grimlet.Game;

/// <summary>The star of an offer: one item, large, with its name, its grade and what it does.</summary>
public sealed class ItemShowcase : Widget
{
    private const int TipPet = 136377;
    private const int TipPetOfOneLevel = 136379;

    [Bind] private Image m_Picture = null!;
    [Bind] private Text m_ItemName = null!;
    [Bind] private RankBadge m_Grade = null!;
    [Bind] private Text? m_About;

    /// <summary>The item that shows; a template may set it.</summary>
    [Tunable] public int Item { get; set; }

    public int Count { get; private set; } = 1;

    public void Show(int itemId, int count = 1)
    {
        (Item, Count) = (itemId, count);
        var item = Tables.ItemData[itemId];
        bool isWeapon = ItemTypeConstVal.isWeapon(item.showtype);
        m_Picture.SetSprite(ItemTypeConstVal.isSkin(item.showtype) ? item.image_time : WeaponLook.Picture(item));
        m_ItemName.Value = Tip.Text(item.sourceLanguage) + (count > 1 ? $" ×{count}" : "");
        m_About?.Value = item.showtype == ItemTypeConstVal.PET
            ? Tip.Text(item.morelv > 1 ? TipPet : TipPetOfOneLevel, Tip.Text(item.skillDec[0]))
            : Tip.Text(item.detailTip);
        m_Grade.Node.Active = isWeapon;
        if (isWeapon)
            m_Grade.Show(item);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Item != 0)
            Show(Item);
    }
}
