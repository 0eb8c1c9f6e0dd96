/*
 * The dialog copies the pack, the amount and the position from the shop's row when it opens, and
 * works from those copies afterwards. Confirming takes the price first, and only a successful
 * payment adds the gold and tells the listeners to refresh. The dialog closes after the attempt,
 * whether or not the payment went through.
 */
namespace Grimlet.Game;

/// <summary>Confirms the purchase of a pack of gold. Its argument is the shop's row.</summary>
public sealed class ConfirmUI : BaseUi
{
    [Bind] private Image m_Itemicon = null!, m_Itemvalueicon = null!, m_Moneyiconbtn = null!;
    [Bind] private Text m_Itemvaluetxt = null!, m_Confirmtxt3 = null!;
    [Bind] private PriceTag m_Moneycostbtn = null!;
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!;

    private ShopItem m_Pack = null!;
    private double m_ItemNum;
    private Vector3 mFxPos;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // The argument has to be a ShopUI_ShopItemUI; with anything else row is null and the next
        // line throws.
        var row = (arg as ShopUI_ShopItemUI)!;
        (m_Pack, m_ItemNum, mFxPos) = (row.Pack, row.GetItemNum(), row.Node.Position);

        m_Itemicon.SetSprite(m_Pack.itemIcon);
        m_Itemvalueicon.SetSprite(Tip.Format(CommonResourceConstVal.RESOURCE_PATH, m_Pack.goodsType));
        m_Itemvaluetxt.Value = UiTools.FormateMoney(m_ItemNum);
        m_Confirmtxt3.Tip = Tables.ItemData[m_Pack.goodsType].sourceLanguage;
        ShopUI_ShopItemUI.ShowPrice(m_Pack, m_Moneycostbtn, m_Moneyiconbtn);
        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(Buy);
    }

    private void Buy()
    {
        // For a real-money pack IsOnSale shows its tip, and the dialog stays open.
        if (!ShopUI_ShopItemUI.IsOnSale(m_Pack))
            return;

        if (ShopPayment.TryPay(ShopUI_ShopItemUI.PriceOf(m_Pack)))
        {
            // The flight is given the pack's effectNum, while the inventory gets m_ItemNum, the
            // amount shown in the dialog.
            RewardFlight.Launch(m_Pack.goodsType, m_Pack.effectNum, mFxPos);
            Inventory.AddItem(
                new ItemDTO(m_Pack.goodsType, m_ItemNum, BehaviorTypeConstVal.OPT_DIAMOND_EXCHANGE_COIN) { paramStr1 = m_Pack.id });
            Events.Broadcast(MsgIds.UIFresh);
        }
        TouchClose();
    }
}
