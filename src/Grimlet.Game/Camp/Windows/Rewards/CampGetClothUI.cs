/*
 * Fills a popup with the picture, name and grade colours of one item. The item's table row
 * supplies them all, and WeaponGrade turns its quality into the name's colour, the backdrop and
 * the glow.
 */
namespace Grimlet.Game;

/// <summary>Presents the costume, its argument, that the survivors have just given to the player.</summary>
public sealed class CampGetClothUI : BaseUi
{
    [Bind] private Button m_CloseBtn = null!;
    [Bind] private Image m_bgBottom = null!, m_MatIcon = null!;
    [Bind] private Text m_MatName = null!;
    [Bind] private Node m_EffectPos = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // Wired before the argument is checked, so the popup can be closed even when it has
        // nothing to present.
        m_CloseBtn.OnClick(TouchClose);
        if (arg is not ItemDTO gift)
            return;

        var item = Tables.ItemData[gift.itemId];
        m_MatIcon.SetSprite(item.image_grow);
        m_MatName.Tip = item.sourceLanguage;
        m_MatName.Color = WeaponGrade.QualityColor(WeaponGrade.QualityOf(item));
        WeaponGrade.ShowBackdrop(m_bgBottom, item);
        WeaponGrade.AddGlow(m_EffectPos, item);
    }
}
