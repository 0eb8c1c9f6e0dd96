using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

public sealed partial class FightResult
{
    private const string DailyGiftActivity = "DailyGift";
    private const string DiscountedGift = "1";

    /// <summary>Login days without a purchase after which a buyer is offered the discount.</summary>
    private const int LapsedDays = 3;

    private static void ShowDiscountedDailyGift()
    {
        var misc = Managers.GetMiscMgr();
        bool lapsed = misc.LastPurchaseVexDay >= 0 && misc.GetSumLoginDayNum() - misc.LastPurchaseVexDay >= LapsedDays;
        bool neverOffered = misc.LastPurchaseVexDiscount == QuestStateConstVal.UNFINISH && misc.DiscountDailyGiftTimes < 1;
        if (!lapsed || !neverOffered || !misc.ActivityOpen(DailyGiftActivity)
            || !misc.CanPurchaseDaily(Tables.ActivityConfig[DailyGiftActivity]))
        {
            return;
        }

        misc.DiscountDailyGiftTimes++;
        misc.LastPurchaseVexDiscount = QuestStateConstVal.RECEIVED;
        Ui.OpenPanel(Wndid.DailyGiftUI, DiscountedGift);
    }

    private void ShowMonthCardUI()
    {
        var misc = Managers.GetMiscMgr();
        int offerSerial = GeneralSetting.Int(GeneralConfigConstVal.MONEY_GREOWTH_NEWBIE_PASS);
        if (FightTally.Pass.id % PassMgr.LineSize != offerSerial || misc.HasVEXMonthCard() || misc.HasAdMonthCard())
            return;

        Ui.OpenPanel(Wndid.MonthCardUI);
        Ui.GetOpenPanelCompent<MonthCardUI>(Wndid.MonthCardUI)?.SetCloseCall(FreshADIcon);
    }

    private void FreshADIcon() => Node.GetAllInChildren<AdIconStateUtil>(includeInactive: true).ForEach(icon => icon.Fresh());
}
