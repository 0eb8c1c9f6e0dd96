/*
 * Answers the taps on the main screen's entries, mostly by opening a panel and in some cases by
 * reporting the click as well. Handlers of offers also set a flag in Misc to 1, which the doors'
 * rules read to put the offer's dot out. The redraw follows by itself, because the tap runs the
 * handler first and the dots after it. The sale and the new gun lottery check their end time again
 * before they open.
 */
namespace Grimlet.Game;

// What the entries open.
public sealed partial class MainUi
{
    private static void Report(ClickEnum click) => ReportLogUtilMediator.SendClickLog(click);

    private static void Open(string panel, ClickEnum click)
    {
        Report(click);
        Panels.OpenPanel(panel);
    }

    private static void OnClickFirstPurchase()
    {
        Open(Wndid.FirstPurchaseUINew, ClickEnum.GAME_FIRST_PURCHASE);
        Misc.EveryDayFP = 1;
    }

    /// <summary>
    /// The flag puts out only the offer's dot; a VEX reward that waits keeps the entry red after
    /// the visit.
    /// </summary>
    private static void OnClickMonthCard()
    {
        Panels.OpenPanel(Wndid.MonthCardUI);
        Misc.MondCard2Red = 1;
    }

    private static void OnClickGrowth()
    {
        Panels.OpenPanel(Wndid.MoneyGrowthUI);
        Misc.GrowthRed = 1;
    }

    private static void OnTimeGift1()
    {
        Open(Wndid.LoopLimitActivityUI, ClickEnum.GAME_TIME_GIFT1);
        Misc.TimeGift1Red = 1;
    }

    private static void OnLimitWeapon()
    {
        Panels.OpenPanel(Wndid.LimitWeapon2, "");
        Misc.LimitWeaponRed = 1;
    }

    private static void OnDailyGiftUI()
    {
        Panels.OpenPanel(Wndid.DailyGiftUI, "0");
        Misc.DailyGiftRed = 1;
    }

    /// <summary>
    /// Free gem chips keep this entry red even after the flag is set, since a reward outranks an
    /// offer.
    /// </summary>
    private static void OnGemBuyActive()
    {
        Open(Wndid.GemBuyActive, ClickEnum.GAME_GEM_BUY);
        Misc.FreshGemRed = 1;
    }

    private static void OnSnowMan()
    {
        Panels.OpenPanel(Wndid.SnowMan, nameof(SnowMan));
        Misc.SnowManRed = 1;
    }

    private static void OnOpenPassReward() => Panels.OpenPanel(Wndid.PassReward);

    private static void OnOpenRank()
    {
        int openSerial = GeneralSetting.Int(GeneralConfigConstVal.RANK_OPEN_PASS);
        // The player must be past the configured serial: with a setting of 10, serial 10 still
        // gets the tip and serial 11 opens the ranking.
        if (openSerial < Passes.GetPassSerial())
            Panels.OpenPanel(Wndid.RankUI);
        else
            FloatingTip.Show(TipClearLevelToUnlock, $"{openSerial}");
    }

    private static void OnOpenSaleActivity()
    {
        // The end time is compared only after this call, which may change it. The entry may have
        // been drawn long before the tap, so a sale that has ended since then opens nothing.
        Sale.CheckResetData(NowMills);
        if (NowMills <= Sale.m_ActivityEndTime)
            Panels.OpenPanel(Wndid.HD_DiamondOffer);
    }

    private static void OnNewGunLottery()
    {
        Lottery.CheckResetData(NowMills);
        if (NowMills > Lottery.m_ActivityEndTime)
            return;

        // Marks the visit and saves it before the panel opens; a lottery that is over returns
        // above and gets no mark.
        Lottery.GetData().m_RedPromptTime = NowMills;
        Lottery.SaveData();
        Panels.OpenPanel(Wndid.LotteryUI);
    }

    private static void OnRobotLottery()
    {
        Managers.GetRobotLotteryMgr().CancelRed();
        Panels.OpenPanel(Wndid.RobotLotteryUI);
    }

    private static void OnClickWinterSale()
    {
        Managers.GetWinterSaleMgr().CancelRed();
        Panels.OpenPanel(Wndid.HD_WinterSale);
    }

    private static void OnLevelDetail() => Open(Wndid.LevelDetail, ClickEnum.MAIN_LEVEL_DETAIL);

    private void OnClickOnlineItem() => OpenAirDrop(Wndid.GetRewardUI2);

    private void OnClickOnlineCoin()
    {
        Report(ClickEnum.MAIN_ONLINE_REWARD);
        OpenAirDrop(Wndid.GetRewardUI);
    }

    private void OnClickNextDay()
    {
        Report(ClickEnum.MAIN_NEXT_DAY);
        Panels.OpenPanel(Wndid.NextDayWeaponUi, m_NDCfg);
    }

    private static void OnClickSetting() => Open(Wndid.GameConfigPanel, ClickEnum.MAIN_SETTING);

    private static void OnClickSevenDay() => Open(Wndid.SevenDayPanel, ClickEnum.MAIN_SEVEN_DAY);

    private static void OnMail() => Panels.OpenPanel(Wndid.MailUI);

    private static void OnCloth() => Panels.OpenPanel(Wndid.MainClothUI);

    private static void OnOpenMainBag() => Panels.OpenPanel(Wndid.GemBagUI);

    private static void OnClickGetVEX() => Panels.OpenPanel(Wndid.NoVEXUI);

    private static void OnDebugBtn() => Panels.OpenPanel(Wndid.DebugPanel);

    private static void OnRewardThat() => Panels.OpenPanel(Wndid.RewardThat);

    private static void OnGemBuy() => Panels.OpenPanel(Wndid.HD_GemBox10D);

    private static void OnChristmasBox() => Panels.OpenPanel(Wndid.ChristmasGiftBagOpen);

    private static void OnChristmasGiftBag() => Panels.OpenPanel(Wndid.ChristmasGiftBag, nameof(ChristmasGiftBag));

    private static void OnSumMoney() => Panels.OpenPanel(Wndid.SumTheMoney, nameof(SumMoney));

    private static void OnSevenDayReward() => Panels.OpenPanel(Wndid.HD_SevenDaysReward, nameof(SevenDaysReward));

    /// <summary>
    /// Serves its door twice, for showing and for the red dot, so that the entry stays while a
    /// reward waits, even when the activity is over.
    /// </summary>
    private static bool HasSevenDaysReward() => Managers.GetSevenDaysRewardMgr().CheckCanReceive().Count > 0;
}
