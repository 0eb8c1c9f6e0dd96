using static Grimlet.Game.GeneralConfigConstVal;
using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

// Which entries show, with which red dot and countdown. The entry of a timed activity is named after that activity.
public sealed partial class MainUi
{
    private const int TipTimeRemaining = 4187;
    private const int LongestCountdownDays = 100;

    [Bind] private EntryColumn Left = null!, Right = null!;
    [Bind] private HubEntry Config = null!, Mail = null!, Rank = null!, Cloth = null!, MainBag = null!, GetVEX = null!, DebugBtn = null!;
    [Bind] private HubEntry SevenDay = null!, SevenDaysReward = null!, SurvivalBadge = null!, PassReward = null!;
    [Bind] private HubEntry FirstCharge = null!, MonthCard = null!, Growth = null!;
    [Bind] private HubEntry TimeGift1 = null!, LimitWeapon = null!, DailyGift = null!;
    [Bind] private HubEntry GemBuy = null!, GemBuyActive = null!, SaleActivity = null!, WinterSale = null!;
    [Bind] private HubEntry NewGunLottery = null!, RobotLottery = null!;
    [Bind] private HubEntry ChristmasGiftBag = null!, OpenChristmasBox = null!, SumMoney = null!, SnowMan = null!;
    [Bind] private Node GetVEXLight = null!;

    private static bool RotatingOfferOnSale => IsOnSale(Misc.CurLoopLimitActivityProduct);

    /// <summary>A countdown's text: the time alone on its last day, and in words before that.</summary>
    public static string GetTimtTip(double mls)
    {
        string time = Tables.GetTimeInCurLanguage(Math.Max(0, mls));
        return mls < DateTimeUtil.m_Day_Mills ? time : Tip.Text(TipTimeRemaining, time);
    }

    private static bool IsOnSale(string? product) => !string.IsNullOrEmpty(product) && Misc.CanPurchaseProduct(product);

    /// <summary>Whether the player has come far enough to meet an entry.</summary>
    private static bool IsIntroduced(HubEntry entry) =>
        Tables.MainUIIconConfig.Get(entry.Node.Name) is not { } gate || FilterFactory.GetInstance().Filter(gate.condition);

    private static double TimeLeft(double start, string daysSetting) => start + GeneralSetting.DaysInMills(daysSetting) - NowMills;

    private static string? OnLastDay(double timeLeft) => timeLeft is >= 0 and < DateTimeUtil.m_Day_Mills ? GetTimtTip(timeLeft) : null;

    private static void ShowOffer(HubEntry entry, string? product, bool running)
    {
        entry.Shown = running && IsOnSale(product);
        if (entry.Shown && ProductKey.TryParse(product, out var key) && Tables.ItemData.Get(key.ItemId) is { } item)
            entry.ShowIcon(item.image_grow);
    }

    private static void ShowQuestActivity(HubEntry entry, bool running)
    {
        entry.Red = Misc.HaveActivityQuestToReceive(entry.Node.Name);
        entry.Shown = running || entry.Red;
    }

    private void FreshEntries()
    {
        FreshOffers();
        FreshActivities();
        Mail.Shown = Managers.GetMailMgr().HaveMail();
        GetVEXLight.Active = Misc.VideoVEXDataGift != 1;
        FreshCountdowns();

        CheckIconOpenPass();
        ActivitiesRedPoint();
    }

    private void FreshOffers()
    {
        bool storeOpen = AdPurchaseMediator.HasProduct();
        FirstCharge.Shown = storeOpen && Misc.FirstPurchase == 0;
        Growth.Shown = storeOpen && (Misc.ShowGrowthIcon() || Misc.ShowGrowthRemain());
        ShowOffer(TimeGift1, Misc.CurLoopLimitActivityProduct, storeOpen);
        ShowOffer(LimitWeapon, Misc.CurLimitWeapon, NowMills < Misc.GetLimitWeaponEndTime());
        SaleActivity.Shown = Managers.GetSaleActivityMgr().CheckIsOpen();
        NewGunLottery.Shown = Managers.GetLotteryMgr().CheckIsOpen();
    }

    private void FreshActivities()
    {
        SurvivalBadge.Shown = Managers.GetCampGuidMgr().GetStepFinished(CampNpcBehaviorMgr.RichGuidStep);
        if (SurvivalBadge.Shown)
            Misc.InitSurvivalBadge();
        PassReward.Shown = Misc.CheckPassRewardOpen();

        bool winterGifts = Misc.ActivityOpen(nameof(ChristmasGiftBag));
        int parcels = (int)Inventory.GetItem(SpecialItemIdConstVal.RANDOM_PACKAGE);
        ShowQuestActivity(ChristmasGiftBag, winterGifts);
        OpenChristmasBox.Shown = parcels > 0 || winterGifts;
        OpenChristmasBox.Red = parcels > 0;
        OpenChristmasBox.ShowCount(parcels);

        ShowQuestActivity(SumMoney, Misc.ActivityOpenByIssue(nameof(SumMoney)));
        SnowMan.Shown = Misc.ActivityOpen(nameof(SnowMan))
            && Misc.CanPurchase(Tables.ActivityConfig[nameof(SnowMan)].PurchaseKey.FirstOrDefault());
        DailyGift.Shown = Misc.ActivityOpen(nameof(DailyGift));
        Misc.InitFreeGem();
        GemBuyActive.Shown = Misc.ActivityOpen(nameof(GemBuyActive));
    }

    private void ActivitiesRedPoint()
    {
        Config.Red = Misc.ShowUpdateRed();
        Mail.Red = Managers.GetMailMgr().IsMailRed();
        FirstCharge.Red = Misc.EveryDayFP == 0;
        MonthCard.Red = Misc.MondCard2Red == 0 || Misc.HasVEXReward();
        Growth.Red = Misc.GrowthRed == 0;
        TimeGift1.Red = Misc.TimeGift1Red == 0;
        LimitWeapon.Red = Misc.LimitWeaponRed == 0;
        DailyGift.Red = Misc.DailyGiftRed == 0;
        SnowMan.Red = Misc.SnowManRed == 0;
        GemBuyActive.Red = Misc.FreshGemRed == 0 || Misc.FreeGemChip > 0;
        SurvivalBadge.Red = SurvivalBadge.Shown && Misc.CanReceiveSurvivalBadge();
        PassReward.Red = Misc.CheckPassRewardRed() || Misc.PassRewardRed == 0;
        SevenDaysReward.Red = Managers.GetSevenDaysRewardMgr().CheckCanReceive().Count > 0;
        SaleActivity.Red = SaleActivity.Shown && Managers.GetSaleActivityMgr().CheckIsRed();
        WinterSale.Red = Managers.GetWinterSaleMgr().WhetherTheShowRed();
        NewGunLottery.Red = NewGunLottery.Shown && Managers.GetLotteryMgr().CheckIsRed();
        RobotLottery.Red = Managers.GetRobotLotteryMgr().CheckIsRed();
        Left.Refresh();
        Right.Refresh();
    }

    private void FreshCountdowns()
    {
        TimeGift1.ShowTime(GetTimtTip(TimeLeft(Misc.LoopLimitActivityStartTime, LOOP_LIMIT_ACTIVITY_CYCLE)));
        LimitWeapon.ShowTime(GetTimtTip(Misc.GetLimitWeaponEndTime() - NowMills));
        Growth.ShowTime(Misc.ShowGrowthRemain() ? GetTimtTip(TimeLeft(Misc.GrowthStart, GROWTH_DAY1)) : null);
        SurvivalBadge.ShowTime(OnLastDay(TimeLeft(Misc.SurvivalBadgeStartTime, SURVIVAL_BADGE_CYCLE)));

        // An activity that runs for years has no countdown worth showing.
        double milestones = Misc.GetActivityEndTime(nameof(PassReward)) - NowMills;
        PassReward.ShowTime(milestones < LongestCountdownDays * DateTimeUtil.m_Day_Mills ? GetTimtTip(milestones) : null);
    }

    private void CheckIconOpenPass()
    {
        foreach (var entry in Left.Entries.Concat(Right.Entries))
            entry.Shown &= IsIntroduced(entry);
    }
}
