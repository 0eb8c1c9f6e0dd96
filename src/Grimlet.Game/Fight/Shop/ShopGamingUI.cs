/*
 * Binds the current fight's first two offers and the rescue call to the panel, and carries out
 * purchases. A purchase is checked for use, paid and recorded; then the panel closes and the
 * effect is applied. A refusal at either check shows a tip and leaves the panel open. The rescue
 * call pays through Pay as well.
 */
namespace Grimlet.Game;

/// <summary>
/// The shop in the middle of a fight: two power-ups, each sold once, and the call for the rescue team. The fight stands still.
/// </summary>
public sealed partial class ShopGamingUI : PausingPanel
{
    [Bind] private ShopGamingSlot m_Prop1 = null!;
    [Bind] private ShopGamingSlot m_Prop2 = null!;
    [Bind] private Button m_Close = null!;
    [Bind] private Text m_diamondNum = null!;

    private FightScene m_Scene = null!;

    private Player Hero => m_Scene.GetMainPlayerComp();

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        // Set first, as InitNode and the purchase handlers read it.
        m_Scene = FightScene.Current;
        base.Init(name, info, arg);
        InitNode();
    }

    public void InitNode()
    {
        m_Close.OnClick(TouchClose);
        m_CampRescue.OnClick(CallRescue);
        m_diamondNum.Value = UiTools.FormateMoney(Inventory.GetItem(SpecialItemIdConstVal.VEX));
        var offers = m_Scene.GetShopGamingInfo();
        m_Prop1.Show(offers[0], Buy);
        m_Prop2.Show(offers[1], Buy);
        FreshCampRescureNode();
    }

    private static bool Pay(int itemId, int price, int reason, string slot, string name)
    {
        if (Inventory.GetItem(itemId) < price)
        {
            FloatingTip.Show(CommonTips.TipCannotPay);
            return false;
        }
        Inventory.ReduceItem(new ItemDTO(itemId, price, reason) { paramStr1 = slot, paramStr2 = name });
        return true;
    }

    private void Buy(ShopGamingInfo offer)
    {
        var record = offer.GamingDataItem!;
        // Checked before Pay, so that the player is not charged for an offer that would do
        // nothing.
        if (ShopSkill.WhyUseless(record, Hero) is { } reason)
        {
            FloatingTip.Show(reason);
            return;
        }
        if (!Pay(record.buffCost[0], record.buffCost[1], BehaviorTypeConstVal.OPT_FIGHT_SKILL, $"{offer.Index}", offer.SkillName))
            return;

        // Any count above 0 makes the slot show the offer as sold.
        offer.UseTimes++;
        TouchClose();
        ShopSkill.AddShopSkill(record, Hero);
    }
}
