/*
 * Init looks up the amount for the player's level and the row's position, then draws the pack. A
 * tap reports the click, checks that the pack can be bought, and opens the confirmation panel with
 * the row itself as argument. That panel reads Pack and GetItemNum from the row and uses the same
 * static price helpers, so both show the same price.
 */
namespace Grimlet.Game;

/// <summary>A pack of gold, whose amount grows with the player's level.</summary>
public sealed class ShopUI_ShopItemUI : ShopRow
{
    private const int TipNotForMoney = 2021;

    private int m_Index;
    private double m_ItemNum;

    public ShopItem Pack { get; private set; } = null!;

    public double GetItemNum() => m_ItemNum;

    public static ItemDTO PriceOf(ShopItem pack) =>
        new(pack.consumeType, pack.price, BehaviorTypeConstVal.OPT_DIAMOND_EXCHANGE_COIN) { paramStr1 = pack.id };

    /// <summary>Shows a pack's price with its currency's icon.</summary>
    public static void ShowPrice(ShopItem pack, PriceTag label, Image currency)
    {
        currency.Node.Active = pack.consumeType != SpecialItemIdConstVal.REAL_MONEY;
        if (!currency.Node.Active)
        {
            label.ShowMoney($"$ {pack.price}");
            return;
        }
        currency.SetSprite(Tip.Format(CommonResourceConstVal.RESOURCE_PATH, pack.consumeType));
        label.Show(PriceOf(pack));
    }

    /// <summary>Whether a pack is sold for one of the game's currencies; if not, the player is told.</summary>
    public static bool IsOnSale(ShopItem pack)
    {
        // The tip is shown from within the check, so callers only have to stop when it returns
        // false.
        if (pack.consumeType == SpecialItemIdConstVal.REAL_MONEY)
            FloatingTip.Show(TipNotForMoney);
        return pack.consumeType != SpecialItemIdConstVal.REAL_MONEY;
    }

    public void Init(ShopItem itemConfig, int i)
    {
        Pack = itemConfig;
        m_Index = i;
        var amounts = Tables.ShopDataConfig.Get(Managers.GetBaseAttrMgr().GetLevel());
        // Index 0, 1 or 2 picks the first, second or third amount, and a higher index gives 0. A
        // level without an entry gives 0 too, with an empty label.
        m_ItemNum = amounts is null ? 0 : new[] { amounts.stageGet_1, amounts.stageGet_2, amounts.stageGet_3 }.ElementAtOrDefault(i);
        m_Valuetxt.Value = amounts is null ? "" : UiTools.FormateMoney(m_ItemNum);
        // The digits in the icon's path pick the effect's variant: "coin3" gives "3". Digits
        // anywhere in the path are joined, including those of a folder.
        ShowGoods(
            Pack.goodsType, Pack.itemIcon, Pack.bgLight, EffectConstVal.SHOP_GOLD, string.Concat(Pack.itemIcon.Where(char.IsAsciiDigit)));
        UIFresh();
    }

    public void UIFresh() => ShowPrice(Pack, m_ConsumeValue, m_ConsumeIcon);

    public override void OnBuy()
    {
        // The index is added to the first coin id, so the enum has to keep these ids consecutive
        // and in the order of the rows.
        ReportLogUtil.instance.SendClickLog(ClickEnum.SHOP_VEX_COIN1 + m_Index);
        if (IsOnSale(Pack) && ShopPayment.CanPay(PriceOf(Pack)))
            Panels.OpenPanel(Wndid.ConfirmPanel, this);
    }
}
