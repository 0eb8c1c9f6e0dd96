/*
 * Fills one card from an offer's record and passes clicks to the caller's buy action, without
 * paying or changing the offer itself. The free, priced and sold looks come from the price and
 * UseTimes at the time of the call, so Show must run again to reflect a purchase.
 */
namespace Grimlet.Game;

/// <summary>The card of one offer in the in-fight shop. All of it is the button.</summary>
public sealed class ShopGamingSlot : Widget
{
    [Bind(".")] private Button m_Button = null!;
    [Bind("title")] private Text m_Title = null!;
    [Bind("des")] private Text m_Des = null!;
    [Bind("icon")] private Image m_Icon = null!;
    [Bind("btn")] private Button m_Btn = null!;
    [Bind("btn/free")] private Node m_Free = null!;
    [Bind("btn/costBox")] private Node m_CostBox = null!;
    [Bind("btn/costBox/num")] private PriceTag m_Num = null!;
    [Bind] private Node m_HasUse = null!;
    [Bind("ui_jinqiang")] private Node? m_WeaponShine;

    public void Show(ShopGamingInfo offer, Action<ShopGamingInfo> buy)
    {
        var record = offer.GamingDataItem!;
        // The record's buffCost holds the item id at 0 and the amount at 1.
        int price = record.buffCost[1];
        bool isSold = offer.UseTimes > 0;
        m_Title.Tip = record.skillName;
        m_Des.Tip = record.skillDec;
        m_Icon.SetSprite(record.skillIcon);
        m_Free.Active = price < 1;
        m_CostBox.Active = price >= 1;
        m_Num.Show(new ItemDTO(record.buffCost[0], price, BehaviorTypeConstVal.OPT_FIGHT_SKILL), $"{price}");
        m_Btn.Node.Active = !isSold;
        m_HasUse.Active = isSold;
        m_WeaponShine?.Active = record.SkillType == ShopSkill.Weapon;
        // A sold card gets no handler here, while m_Btn can keep its own because its node is
        // hidden.
        m_Button.OnClick(isSold ? null : () => buy(offer));
        m_Btn.OnClick(() => buy(offer));
    }
}
