using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

// What the entries open.
public sealed partial class MainUi
{
    private static void Report(ClickEnum click) => ReportLogUtilMediator.SendClickLog(click);

    private static void Open(string panel, ClickEnum click)
    {
        Report(click);
        Ui.OpenPanel(panel);
    }

    private static void OnClickFirstPurchase()
    {
        Open(Wndid.FirstPurchaseUINew, ClickEnum.GAME_FIRST_PURCHASE);
        Misc.EveryDayFP = 1;
    }

    private static void OnClickMonthCard()
    {
        Ui.OpenPanel(Wndid.MonthCardUI);
        Misc.MondCard2Red = 1;
    }

    private static void OnClickGrowth()
    {
        Ui.OpenPanel(Wndid.MoneyGrowthUI);
        Misc.GrowthRed = 1;
    }

    private static void OnTimeGift1()
    {
        Open(Wndid.LoopLimitActivityUI, ClickEnum.GAME_TIME_GIFT1);
        Misc.TimeGift1Red = 1;
    }

    private static void OnLimitWeapon()
    {
        Ui.OpenPanel(Wndid.LimitWeapon2, "");
        Misc.LimitWeaponRed = 1;
    }

    private static void OnDailyGiftUI()
    {
        Ui.OpenPanel(Wndid.DailyGiftUI, "0");
        Misc.DailyGiftRed = 1;
    }

    private static void OnGemBuyActive()
    {
        Open(Wndid.GemBuyActive, ClickEnum.GAME_GEM_BUY);
        Misc.FreshGemRed = 1;
    }

    private static void OnSnowMan()
    {
        Ui.OpenPanel(Wndid.SnowMan, nameof(SnowMan));
        Misc.SnowManRed = 1;
    }

    private static void OnOpenPassReward()
    {
        Misc.PassRewardRed = 1;
        Ui.OpenPanel(Wndid.PassReward);
    }

    private static void OnOpenRank()
    {
        int openSerial = GeneralSetting.Int(GeneralConfigConstVal.RANK_OPEN_PASS);
        if (openSerial < Passes.GetPassSerial())
            Ui.OpenPanel(Wndid.RankUI);
        else
            FloatingTip.Show(TipClearLevelToUnlock, $"{openSerial}");
    }

    private static void OnOpenSaleActivity()
    {
        Sale.CheckResetData(NowMills);
        if (NowMills <= Sale.m_ActivityEndTime)
            Ui.OpenPanel(Wndid.HD_DiamondOffer);
    }

    private static void OnNewGunLottery()
    {
        Lottery.CheckResetData(NowMills);
        if (NowMills > Lottery.m_ActivityEndTime)
            return;

        Lottery.GetData().m_RedPromptTime = NowMills;
        Lottery.SaveData();
        Ui.OpenPanel(Wndid.LotteryUI);
    }

    private static void OnRobotLottery()
    {
        Managers.GetRobotLotteryMgr().CancelRed();
        Ui.OpenPanel(Wndid.RobotLotteryUI);
    }

    private static void OnClickWinterSale()
    {
        Managers.GetWinterSaleMgr().CancelRed();
        Ui.OpenPanel(Wndid.HD_WinterSale);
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
        Ui.OpenPanel(Wndid.NextDayWeaponUi, m_NDCfg);
    }

    private static void OnClickSetting() => Open(Wndid.GameConfigPanel, ClickEnum.MAIN_SETTING);

    private static void OnClickSevenDay() => Open(Wndid.SevenDayPanel, ClickEnum.MAIN_SEVEN_DAY);

    private static void OnMail() => Ui.OpenPanel(Wndid.MailUI);

    private static void OnCloth() => Ui.OpenPanel(Wndid.MainClothUI);

    private static void OnOpenMainBag() => Ui.OpenPanel(Wndid.GemBagUI);

    private static void OnClickGetVEX() => Ui.OpenPanel(Wndid.NoVEXUI);

    private static void OnDebugBtn() => Ui.OpenPanel(Wndid.DebugPanel);

    private static void OnRewardThat() => Ui.OpenPanel(Wndid.RewardThat);

    private static void OnGemBuy() => Ui.OpenPanel(Wndid.HD_GemBox10D);

    private static void OnChristmasBox() => Ui.OpenPanel(Wndid.ChristmasGiftBagOpen);

    private static void OnChristmasGiftBag() => Ui.OpenPanel(Wndid.ChristmasGiftBag, nameof(ChristmasGiftBag));

    private static void OnSumMoney() => Ui.OpenPanel(Wndid.SumTheMoney, nameof(SumMoney));

    private static void OnSevenDayReward() => Ui.OpenPanel(Wndid.HD_SevenDaysReward, nameof(SevenDaysReward));

    private static bool HasSevenDaysReward() => Managers.GetSevenDaysRewardMgr().CheckCanReceive().Count > 0;
}
