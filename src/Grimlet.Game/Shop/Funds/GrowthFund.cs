/*
 * Describes the two growth funds as data and answers what the shop asks about them. Whether a fund
 * is bought, how many days it has left and whether it pays today all follow from the record that
 * RecordIn picks out of MiscMgr.
 */
using static Grimlet.Game.BehaviorTypeConstVal;
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>A fund is bought once and then pays the same package on each calendar day of its length.</summary>
public sealed record GrowthFund(
    string Product, string LengthSetting, string RewardSetting, int Reason, Func<MiscMgr, ActivityItemDTO?> RecordIn)
{
    public static readonly GrowthFund First = new("growth.499.90052.1", GROWTH_DAY1, GROWTH1, OPT_GROWTH1, misc => misc.Growth1);
    public static readonly GrowthFund Second = new("growth.1999.90053.1", GROWTH_DAY2, GROWTH2, OPT_GROWTH2, misc => misc.Growth2);

    public int Days => GeneralSetting.Int(LengthSetting);

    public List<ItemDTO> DailyReward => OfferGifts.ItemsOf(RewardSetting, Reason);

    public bool IsBought => Record is not null;

    /// <summary>
    /// With a length of 30 and a start 10 days ago this gives 20, and it stops at 0; an unbought
    /// fund gives its full 30.
    /// </summary>
    public int DaysLeft => Record is { } fund ? Math.Max(0, Days - DateTimeUtil.DaysSince(fund.startTime)) : Days;

    public bool CanClaim => Record is { } fund && MiscMgr.PaysToday(fund);

    /// <summary>
    /// A record whose day is 0 counts as not bought.
    /// </summary>
    private ActivityItemDTO? Record => RecordIn(Misc) is { day: not 0 } fund ? fund : null;

    public void Claim()
    {
        if (Misc.DealPackage(ProductKey.Parse(Product).ItemId, 1, Reason) is { } package)
            Inventory.AddItem(package);
    }
}
