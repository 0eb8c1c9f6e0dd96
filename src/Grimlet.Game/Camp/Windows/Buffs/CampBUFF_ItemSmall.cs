/*
 * Draws the slot of a buff from the state of its offer, with the bonus of its level, or of the
 * first level while it has none.
 */
namespace Grimlet.Game;

/// <summary>The slot of a buff that is bought with hearts.</summary>
public sealed class CampBUFF_ItemSmall : CampBuffView
{
    [Bind] private Text m_text = null!;
    [Bind] private PriceTag m_price = null!;
    [Bind] private Node m_numberBg = null!, m_UpdateIcon = null!, m_unlockPrice = null!;

    public override void Show(CampBuffOffer buff)
    {
        base.Show(buff);
        m_text.Value = "+" + buff.Bonus;
        m_numberBg.Active = !buff.IsLocked;
        m_UpdateIcon.Active = buff.CanUpgrade;
        // The unlock price stays hidden while the camp is too small.
        m_unlockPrice.Active = buff.IsLocked && !buff.NeedsBiggerCamp;
        m_price.Show(SpecialItemIdConstVal.RED_HEART, UiTools.FormateMoney(buff.Price), !buff.IsAffordable, ColorUtil.m_YellowColor);
    }
}
