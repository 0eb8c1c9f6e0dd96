/*
 * Adds to the explaining bubble a price and a buy button, or a line on why there is none: the buff
 * is mastered, or the camp is too small. Too few hearts do not hide the button; they only change
 * how the price is shown.
 */
namespace Grimlet.Game;

/// <summary>The bubble in which a buff's next level is bought.</summary>
public sealed class CampBUFF_ItemDetail : CampBUFF_TopItemDetail
{
    private const int TipMastered = 4383;
    private const int TipUnlock = 133506;
    private const int TipUpgrade = 133507;

    [Bind] private Button m_Button = null!;
    [Bind] private PriceTag m_cost = null!;
    [Bind] private Text m_action = null!, m_unlockTips = null!;
    [Bind] private Node m_up = null!;

    public void OnBuy(Action buy) => m_Button.OnClick(buy);

    public override void Show(CampBuffOffer buff)
    {
        base.Show(buff);
        bool forSale = !buff.IsMastered && !buff.NeedsBiggerCamp;
        m_Button.Node.Active = forSale;
        m_unlockTips.Node.Active = !forSale;
        m_unlockTips.Value = buff.IsMastered ? Tip.Text(TipMastered) : CampLevelLook.Needed(buff.Row.campLevel);
        // Level 0 is a buff not yet bought, so its first purchase is worded as an unlock.
        m_action.Tip = buff.Level == 0 ? TipUnlock : TipUpgrade;
        m_cost.Show(SpecialItemIdConstVal.RED_HEART, UiTools.FormateMoney(buff.Price), !buff.IsAffordable, ColorUtil.m_YellowColor);
        m_up.Active = buff.CanUpgrade;
    }
}
