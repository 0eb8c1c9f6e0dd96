/*
 * Init takes the weapon, the bag and the tip from the offer, fills the panel and starts a
 * countdown that is renewed each second. A tap on the buy button hands the matching store product
 * to AdPurchaseMediator, and the panel closes when a BuyWpnChipBag message names its own bag. The
 * contents are looked up through the bag's id, so InitNode has to run before anything that reads
 * Contents, and before SetTxt.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>
/// Sells the chips that a weapon at its level cap needs for its next quality. Opened with a <see cref="WeaponGiftOffer"/>.
/// </summary>
public sealed class WeaponGiftBagUI : BaseUi
{
    private const int TipTimeLeft = 5560;
    private const int TipFirstQualityName = 4930;
    private const int TopQuality = 4;

    [Bind] private Button CloseBtn1 = null!, BuyBtn = null!;
    [Bind] private Image BoxIcon = null!, WeaponIcon = null!;
    [Bind] private Text Price = null!, txt = null!, CountDown = null!;
    [Bind] private ItemShowNode GiftBagItem = null!;

    private string m_WeaponName = "";
    private int m_GiftBagId;
    private OrbisPurchaseUtilsPlugin.Product? m_Product;

    /// <summary>
    /// Looked up again on each read, under the name of the bag's item.
    /// </summary>
    private List<ItemDTO> Contents => OfferGifts.ItemsOf(Tables.ItemData[m_GiftBagId].gamename, BehaviorTypeConstVal.OPT_BUY_WPNBAG);

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        CloseBtn1.OnClick(TouchClose);
        BuyBtn.OnClick(OnBuyBag);
        Listeners.Add(MsgIds.BuyWpnChipBag, BufWpnGift);
        // Without an offer the close button still works, but m_Product stays null, so a tap on the
        // buy button only shows the tip that the store is unavailable.
        if (arg is not WeaponGiftOffer offer)
        {
            Log.Warning("The gift bag was opened without an offer.");
            return;
        }

        InitNode(offer.WeaponName, offer.GiftId);
        SetTxt(offer.TipId);
    }

    /// <summary>Grants the bag without a purchase: a shortcut for trying a bag out, which no shipped button uses.</summary>
    public void OnEditor()
    {
        foreach (var item in Contents)
            RewardFlight.Launch(item.itemId, item.num, BoxIcon.Node.Position);
        Managers.GetWpnGiftBagMgr().BuyGiftBageId(m_GiftBagId);
    }

    private void InitNode(string wpnName, int giftId)
    {
        (m_WeaponName, m_GiftBagId) = (wpnName, giftId);
        var bag = Tables.ItemData[giftId];
        BoxIcon.SetSprite(bag.image_grow);
        new RowPool<ItemShowNode>(GiftBagItem).Fill(Contents, (cell, item) => cell.SetUiInfo(item));
        EverySecond(GiftCountCallBack);

        // Product ids carry the id of the item they sell, and the first product that parses to
        // this bag wins. With no product list or no match, the price label keeps its text.
        m_Product = OrbisPurchaseUtilsPlugin.m_ProductList?.Find(
            product => ProductKey.TryParse(product.productId, out var key) && key.ItemId == giftId);
        if (m_Product is not null)
            Price.Value = m_Product.price;
    }

    private void SetTxt(int tipId)
    {
        var weapon = Tables.GetItemDataByName(m_WeaponName)!;
        // The bag's position in the configured list is the weapon's step: in a list of 11, 12, 13,
        // bag 12 gives step 1. A bag that is not in the list gives the length of the list.
        int step = GeneralSetting.Ints(WEAPON_GIFT_BAG).TakeWhile(bag => bag != m_GiftBagId).Count();
        // From step 4 on, the quality stays 4 and the next one is 5, so QUALITY_COLOR then needs
        // six entries. The level cap below is still looked up by the uncapped step.
        int quality = Math.Min(step, TopQuality);
        string name = Tinted(quality, Tip.Text(weapon.sourceLanguage));
        string next = Tinted(quality + 1, Tip.Text(TipFirstQualityName + quality));
        WeaponIcon.SetSprite(WeaponLook.Picture(weapon));
        // The two reminder tips take the weapon and its next quality; the others expect the level
        // cap between them.
        txt.Value = tipId is WeaponGiftOffer.TipLoginReminder or WeaponGiftOffer.TipFailReminder
            ? Tip.Text(tipId, name, next)
            : Tip.Text(tipId, name, Tinted(quality, $"{Tables.GunsStepUpConfig.items.ElementAtOrDefault(step)?.maxLevel}"), next);

        static string Tinted(int quality, string text) => $"<color={GeneralSetting.Texts(QUALITY_COLOR)[quality]}>{text}</color>";
    }

    private void GiftCountCallBack()
    {
        double left = Managers.GetWpnGiftBagMgr().GetLeftTime(m_WeaponName);
        CountDown.Node.Parent!.Active = left > 0;
        if (left > 0)
            CountDown.Value = Tip.Text(TipTimeLeft) + WJMath.FormateTimePlus((int)(left / DateTimeUtil.m_Sec_Mills));
    }

    private void OnBuyBag()
    {
        if (m_Product is null)
        {
            FloatingTip.Show(OrbisPurchaseUtilsPlugin.TipStoreUnavailable);
            return;
        }

        // Taken before the purchase starts, so the callback shows the contents as they were at the
        // tap.
        var goods = Contents;
        AdPurchaseMediator.Buy(m_Product, BoxIcon.Node.Position, after: () => Arrivals.ShowInTurn(goods));
    }

    private void BufWpnGift(int giftId)
    {
        if (giftId == m_GiftBagId)
            TouchClose();
    }
}
