/*
 * Shows one market offer with its effect and its price in gem chips, and sells a single gem for
 * each confirmation. The offer arrives as the argument of Init, and an argument of another type
 * leaves the popup unfilled, with no buy handler.
 */
using static Grimlet.Game.BehaviorTypeConstVal;

namespace Grimlet.Game;

/// <summary>Confirms the purchase of the market offer that it is opened with.</summary>
public sealed class GemBuyConfirmUI : HubPopup
{
    [Bind] private Button m_BuyBtn = null!;
    [Bind] private Text m_Effect = null!;
    [Bind] private PriceTag m_Moneycostbtn = null!;
    [Bind] private ItemShowNode m_Gem = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        if (arg is not GemBuyDTO offer)
            return;

        m_Gem.SetUiInfo(offer.id);
        m_Effect.Value = ItemDetailBubble.Describe(Tables.ItemData[offer.id]);
        m_Moneycostbtn.Show(Price(offer));
        m_BuyBtn.OnClick(() => OnBuy(offer));
    }

    private static ItemDTO Price(GemBuyDTO offer) => new(SpecialItemIdConstVal.GEM_CHIP, offer.price, OPT_GEM_CHIP_BUY_GEM);

    private void OnBuy(GemBuyDTO offer)
    {
        // The stock is tested first, so that a sold-out offer never reaches ReduceItem and costs
        // no chips. The popup closes whether or not the sale went through.
        if (offer.num > 0 && Inventory.ReduceItem(Price(offer)))
        {
            offer.num--;
            Misc.SaveData();
            RewardFlight.Launch(offer.id, 1, m_Gem.Node.Position);
            Inventory.AddItem(new ItemDTO(offer.id, 1, OPT_GEM_CHIP_BUY_GEM));
        }

        TouchClose();
    }
}
