/*
 * Draws one shop row and sells its good. Init only stores the configuration; UIFresh and the
 * properties work everything else out afresh from the tables and the player's state. A tap opens
 * the confirmation with this row as its subject, the confirmation calls ExchangeHeartImp, and the
 * success popup calls AfterSuccess when it closes.
 */
namespace Grimlet.Game;

/// <summary>One good of the camp's shop. It carries out the exchange that its confirmation asks for.</summary>
public sealed class WeaponRaiseUI_ExchangeMatItemUI : Widget
{
    private const int TipSoldOut = 4255;
    private const int TipCannotPay = 4262;
    private const int Unlimited = -1;
    private const int Fireworks = 90051;
    private const string SoldOutColor = "#ABABABA0";

    [Bind(".")] private Button m_MatItemBtn = null!;
    [Bind] private Image m_MatIcon = null!;
    [Bind] private Text m_MatName = null!, m_NoOpenText = null!, m_MatNum = null!;
    [Bind] private UpgradeCost m_Price = null!;
    [Bind] private Node m_SellOut = null!, m_NoOpenNode = null!;

    private CampShopItem m_CampShopItem = null!;

    public ItemItem Good => Tables.ItemData[m_CampShopItem.propId];

    /// <summary>Gold keeps its worth as the player's level rises.</summary>
    public double Amount => m_CampShopItem.propNum
        * (Good.id == SpecialItemIdConstVal.GOLD ? Tables.GoldParamsConfig[Managers.GetBaseAttrMgr().GetLevel()].coinParams : 1d);

    public ItemDTO Price => new((int)m_CampShopItem.price[0], m_CampShopItem.price[1], BehaviorTypeConstVal.OPT_EXCHANGE_REDUCE_HEART)
    {
        paramStr1 = $"{Good.id}",
    };

    /// <summary>
    /// A good without an entry has not been bought yet and counts as 0.
    /// </summary>
    private int TimesBought => Survivors.CampShopTimesMap.GetValueOrDefault(SaveKey.Of(m_CampShopItem.id));

    private bool IsInStock => m_CampShopItem.limitButTimes == Unlimited || TimesBought < m_CampShopItem.limitButTimes;

    private bool IsLocked => Survivors.CalCampLevel() < m_CampShopItem.campLevel;

    public CampShopItem GetCampItem() => m_CampShopItem;

    public void Init(CampShopItem itemConfig) => m_CampShopItem = itemConfig;

    public void UIFresh()
    {
        m_MatIcon.SetSprite(Good.image_grow);
        m_MatIcon.Color = ColorUtil.GetColor(IsLocked ? ColorUtil.m_BlackColor : IsInStock ? ColorUtil.m_DeaultColor : SoldOutColor);
        m_MatName.Tip = Good.sourceLanguage;
        m_MatNum.Value = "×" + UiTools.FormateMoney(Amount);
        m_MatNum.Node.Active = Amount > 1;
        m_Price.Show(Price.itemId, Price.num);
        // Just one of the price, the sold-out mark and the lock note is on. The lock goes first,
        // so a good both locked and sold out shows only the lock.
        m_Price.Node.Active = !IsLocked && IsInStock;
        m_SellOut.Active = !IsLocked && !IsInStock;
        m_NoOpenNode.Active = IsLocked;
        if (IsLocked)
            m_NoOpenText.Value = CampLevelLook.Needed(m_CampShopItem.campLevel);
    }

    public void OnExChangeHeart()
    {
        if (IsLocked)
            FloatingTip.Show(CampLevelLook.Needed(m_CampShopItem.campLevel));
        else if (IsInStock)
            Panels.OpenPanel(Wndid.ExchangeConfirmUI, this);
        else
            FloatingTip.Show(TipSoldOut);
    }

    /// <summary>
    /// Pays, hands over the good, records the purchase and then opens the result; returns false
    /// with nothing taken if the good is sold out or the price cannot be paid.
    /// </summary>
    public bool ExchangeHeartImp()
    {
        // Stock is tested first, so a sold-out good never reaches the payment. ReduceItem is both
        // the test and the taking of the price.
        if (!IsInStock || !Inventory.ReduceItem(Price))
        {
            FloatingTip.Show(IsInStock ? TipCannotPay : TipSoldOut);
            return false;
        }

        var bought = new ItemDTO(Good.id, Amount, BehaviorTypeConstVal.OPT_EXCHANGE_ADD_ITEM);
        Inventory.AddItem(bought);
        if (Good.id == Fireworks)
            Camp.DropFireworksHearts();
        // With a limit of 3 and 2 bought, this stores 3 and IsInStock turns false. It is saved
        // before a popup opens.
        Survivors.CampShopTimesMap[SaveKey.Of(m_CampShopItem.id)] = TimesBought + 1;
        Survivors.SaveData();

        // Random gems go to the general reward popup, so AfterSuccess is not called for them from
        // ExchangeSuccessUI.
        if (Good.showtype == ItemTypeConstVal.RANDOM_GEM)
            CommonGetItemUI.Show([bought]);
        else
            Panels.OpenPanel(Wndid.ExchangeSuccessUI, this);
        // Sent after the count has been raised, so that the rows and the hearts redraw with the
        // new state.
        Events.Broadcast(MsgIds.UIFresh);
        return true;
    }

    /// <summary>
    /// Only the fireworks have a follow-up: the weapon screen has to close before the camp takes
    /// over.
    /// </summary>
    public void AfterSuccess()
    {
        if (Good.id != Fireworks)
            return;

        Panels.ClosePanel(Wndid.WeaponRaiseUI);
        Camp.BuyCherrySucess();
    }

    protected override void OnCreate() => m_MatItemBtn.OnClick(OnExChangeHeart);
}
