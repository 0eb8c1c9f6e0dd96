using System.Diagnostics.CodeAnalysis;
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// Month cards and growth funds: bought once, then paying out day by day.
public sealed partial class MiscMgr
{
    public const int MonthCardDays = 30;
    public const int MonthCardDailyVex = 80;

    public ActivityItemDTO? VexMonthCard { get => m_Data.vexMonthCard; set => Store(ref m_Data.vexMonthCard, value); }
    public ActivityItemDTO? AdMonthCard { get => m_Data.adMonthCard; set => Store(ref m_Data.adMonthCard, value); }
    public int MondCard2Red { get => m_Data.mondCard2Red; set => Store(ref m_Data.mondCard2Red, value); }

    public ActivityItemDTO? Growth1 { get => m_Data.growth1; set => Store(ref m_Data.growth1, value); }
    public ActivityItemDTO? Growth2 { get => m_Data.growth2; set => Store(ref m_Data.growth2, value); }
    public double GrowthStart { get => m_Data.growthStart; set => Store(ref m_Data.growthStart, value); }
    public int GrowthRed { get => m_Data.growthRed; set => Store(ref m_Data.growthRed, value); }
    public int MoneyGrowthNewbie { get => m_Data.moneyGrowthNewbie; set => Store(ref m_Data.moneyGrowthNewbie, value); }

    public void BuyVEXMonthCard()
    {
        VexMonthCard = NewMonthCard();
        Events.Broadcast(MsgIds.BuyVEXCard);
    }

    public void BuyADMonthCard()
    {
        AdMonthCard = NewMonthCard();
        Events.Broadcast(MsgIds.BuyADCard);
    }

    public bool HasVEXMonthCard() => VexMonthCard is { } card && DaysLeft(card) > 0 && !card.HasPaid(card.day - 1);

    /// <summary>Whether today's payment of the premium-currency card is still unclaimed.</summary>
    public bool HasVEXReward() => VexMonthCard is { } card && PaysToday(card);

    /// <summary>
    /// Whether today's payment of a card or fund is still unclaimed. The days are numbered, and each pays once, however long or short it is
    /// for a traveller, or whatever the clock has shown.
    /// </summary>
    public static bool PaysToday(ActivityItemDTO package) =>
        DateTimeUtil.DaysSince(package.startTime) is >= 0 and int day && day < package.day && !package.HasPaid(day);

    /// <summary>Claims today's payment. Days that were not claimed are lost.</summary>
    public bool ReceiveVEXReward()
    {
        if (VexMonthCard is not { } card || !HasVEXReward())
            return false;

        int day = DateTimeUtil.DaysSince(card.startTime);
        card.paidDays.Add(day);
        card.rewardNum = day + 1;
        SaveData();
        Inventory.AddItem(new ItemDTO(SpecialItemIdConstVal.VEX, MonthCardDailyVex, BehaviorTypeConstVal.OPT_VEX_MONTH_CARD));
        return true;
    }

    public int VexCardDaysLeft() => VexMonthCard is { } card ? Math.Max(0, DaysLeft(card)) : 0;

    public bool HasAdMonthCard() => HasAdCardLeftDay() > 0;

    public int HasAdCardLeftDay() => AdMonthCard is { } card ? Math.Max(0, DaysLeft(card)) : 0;

    /// <summary>Whether a bought fund is still running.</summary>
    public bool ShowGrowthIcon() => FundRuns(Growth1, GROWTH_DAY1) || FundRuns(Growth2, GROWTH_DAY2);

    /// <summary>Whether the offer of the funds still counts down for a player who has bought neither.</summary>
    public bool ShowGrowthRemain() =>
        !IsBought(Growth1) && !IsBought(Growth2) && NowMills < DateTimeUtil.EndOf(m_Data.growthStart, GeneralSetting.Int(GROWTH_DAY1));

    /// <summary>Makes a package's grant for the caller to hand out; a fund's package also starts the fund and counts its day.</summary>
    public ItemDTO? DealPackage(int itemId, double num, int behaviorTypeConstVal)
    {
        if (Tables.ItemData.Get(itemId)?.showtype != ItemTypeConstVal.PACKAGE)
        {
            Log.Error($"{itemId}'s type is not package");
            return null;
        }

        if (itemId == SpecialItemIdConstVal.GROWTH1)
            Growth1 = CountFundGrant(Growth1, GROWTH_DAY1);
        else if (itemId == SpecialItemIdConstVal.GROWTH2)
            Growth2 = CountFundGrant(Growth2, GROWTH_DAY2);

        return new ItemDTO(itemId, num, behaviorTypeConstVal);
    }

    private static ActivityItemDTO NewMonthCard() => new() { startTime = TodayMills, day = MonthCardDays };

    private static int DaysLeft(ActivityItemDTO card) => card.day - DateTimeUtil.DaysSince(card.startTime);

    private static bool IsBought([NotNullWhen(true)] ActivityItemDTO? fund) => fund is { day: not 0 };

    private static bool FundRuns(ActivityItemDTO? fund, string lengthSetting) =>
        IsBought(fund) && DateTimeUtil.DaysSince(fund.startTime) < GeneralSetting.Int(lengthSetting);

    private static ActivityItemDTO CountFundGrant(ActivityItemDTO? fund, string lengthSetting)
    {
        if (!IsBought(fund))
            fund = new ActivityItemDTO { startTime = NowMills, day = GeneralSetting.Int(lengthSetting) };

        fund.receiveTime = NowMills;
        fund.paidDays.Add(DateTimeUtil.DaysSince(fund.startTime));
        fund.rewardNum++;
        return fund;
    }
}
