/*
 * Sells the first product of an activity through StoreOfferPanel. Init resolves the activity,
 * turns its product key into items and hands both to Offer, which stores them for the sale check,
 * the flight and the list of goods. The pack itself takes the place of the gifts here.
 */
namespace Grimlet.Game;

/// <summary>The snowman pack, sold once. It is opened with the id of its activity.</summary>
public sealed class HD_ChristmasSnowMan : StoreOfferPanel
{
    private const string DefaultActivity = "SnowMan";

    [Bind] private Node m_TimeLeft = null!;
    [Bind] private ItemShowcase m_Showcase = null!;

    private string m_Key = DefaultActivity;

    protected override double EndTime => Misc.GetActivityEndTime(m_Key);

    protected override bool IsOnSale => Misc.CanPurchase(m_IdStr);

    /// <summary>
    /// The pack is already in m_itemDTOs; the base version would put the showcased item in front
    /// and list it twice.
    /// </summary>
    protected override List<ItemDTO> Goods => m_itemDTOs;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        // Set before base.Init, because the countdown reads EndTime through m_Key.
        m_Key = Misc.GetActivityId(arg as string ?? DefaultActivity);
        base.Init(name, info, arg);

        string key = Tables.ActivityConfig[m_Key].PurchaseKey[0];
        var pack = ProductKey.Parse(key);
        Offer(key, Inventory.DealItem(pack.ItemId, pack.Count, BehaviorTypeConstVal.OPT_ACTIVITY));
        m_Showcase.Show(m_itemDTOs[0].itemId);
        m_TimeLeft.Active = ActivityCountdown.IsWorthShowing(EndTime);
    }

    protected override string GetTimtTip(double mls) => Tables.GetTimeLongInCurLanguage(mls);

    protected override void OnGoTo() => Buy(before: FlyGifts);
}
