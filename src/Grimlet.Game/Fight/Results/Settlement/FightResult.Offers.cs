/*
 * Holds the two offers that FightResult.Init queues, each of which checks its own conditions and
 * returns quietly when they fail.
 */
namespace Grimlet.Game;

public sealed partial class FightResult
{
    private const string DiscountedGift = "1";

    /// <summary>Login days without a purchase after which a buyer is offered the discount.</summary>
    private const int LapsedDays = 3;

    private static void ShowDiscountedDailyGift()
    {
        // A negative purchase day rules the player out. With a last purchase on day 4, the offer
        // opens from login day 7.
        bool lapsed = Misc.LastPurchaseVexDay >= 0 && Misc.GetSumLoginDayNum() - Misc.LastPurchaseVexDay >= LapsedDays;
        bool neverOffered = Misc.LastPurchaseVexDiscount == QuestStateConstVal.UNFINISH && Misc.DiscountDailyGiftTimes < 1;
        if (!lapsed || !neverOffered || !Misc.ActivityOpen(GameConstVal.DailyGift)
            || !Misc.CanPurchaseDaily(Tables.ActivityConfig[GameConstVal.DailyGift]))
        {
            return;
        }

        // Both marks that neverOffered reads are set before the panel opens, so the offer counts
        // as made even if nothing is bought.
        Misc.DiscountDailyGiftTimes++;
        Misc.LastPurchaseVexDiscount = QuestStateConstVal.RECEIVED;
        Panels.OpenPanel(Wndid.DailyGiftUI, DiscountedGift);
    }

    private static void ShowMonthCardUI()
    {
        int offerSerial = GeneralSetting.Int(GeneralConfigConstVal.MONEY_GREOWTH_NEWBIE_PASS);
        // The remainder is the pass's place within its line, so the same place matches in each
        // line.
        if (FightTally.Pass.id % PassMgr.LineSize != offerSerial || Misc.HasVEXMonthCard() || Misc.HasAdMonthCard())
            return;

        Panels.OpenPanel(Wndid.MonthCardUI);
        Panels.GetOpenPanelCompent<MonthCardUI>(Wndid.MonthCardUI)?.SetCloseCall(AdIconStateUtil.FreshAll);
    }
}
