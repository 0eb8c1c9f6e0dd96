/*
 * Keeps the main screen's entries in step with the game through a table of doors, each joining an
 * entry to its handler and to the rules for its visibility, dot and countdown. BindEntries builds
 * that table, so it has to run before the other methods have anything to loop over. FreshEntries
 * sets what shows, then icons and times, hides what the player has not reached yet, and redraws
 * the dots last. A tap runs the handler and then only the dots. The rules are delegates, so each
 * pass reads the state of that moment.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// The doors from the main screen to its features. The entry of a timed activity is named after that activity.
public sealed partial class MainUi
{
    private const int TipTimeRemaining = 4187;
    /// <summary>
    /// At 99 days left UnlessEndless gives a countdown, at 100 it gives none.
    /// </summary>
    private const int LongestCountdownDays = 100;

    [Bind] private EntryColumn Left = null!, Right = null!;
    /// <summary>
    /// The node name of an entry is its key in MainUIIconConfig, where IsIntroduced looks for a
    /// gate. An entry that the table lacks has no gate and passes.
    /// </summary>
    [Bind] private HubEntry Config = null!, Mail = null!, Rank = null!, Cloth = null!, MainBag = null!, GetVEX = null!, DebugBtn = null!;
    [Bind] private HubEntry SevenDay = null!, SevenDaysReward = null!, SurvivalBadge = null!, PassReward = null!;
    [Bind] private HubEntry FirstCharge = null!, MonthCard = null!, Growth = null!;
    [Bind] private HubEntry TimeGift1 = null!, LimitWeapon = null!, DailyGift = null!;
    [Bind] private HubEntry GemBuy = null!, GemBuyActive = null!, SaleActivity = null!, WinterSale = null!;
    [Bind] private HubEntry NewGunLottery = null!, RobotLottery = null!;
    /// <summary>
    /// Names such as ChristmasGiftBag, SumMoney and SnowMan also reach Misc and the activity table
    /// through nameof, so renaming one of these fields changes the key that is looked up.
    /// </summary>
    [Bind] private HubEntry ChristmasGiftBag = null!, OpenChristmasBox = null!, SumMoney = null!, SnowMan = null!;
    [Bind] private Node GetVEXLight = null!;

    /// <summary>
    /// Empty until BindEntries fills it; until then the loops over it do nothing.
    /// </summary>
    private Door[] m_Doors = [];

    private static SaleActivityMgr Sale => Managers.GetSaleActivityMgr();

    private static LotteryMgr Lottery => Managers.GetLotteryMgr();

    /// <summary>
    /// Gates the first purchase, the growth fund and the rotating offer, which therefore disappear
    /// together when HasProduct is false.
    /// </summary>
    private static bool StoreOpen => AdPurchaseMediator.HasProduct();

    /// <summary>
    /// An unset product counts as not on sale, so it hides the entry even while the time still
    /// runs.
    /// </summary>
    private static bool LimitedWeaponOnSale => NowMills < Misc.GetLimitWeaponEndTime() && IsOnSale(Misc.CurLimitWeapon);

    private static bool RotatingOfferOnSale => IsOnSale(Misc.CurLoopLimitActivityProduct);

    private static bool DailyGiftOnSale =>
        Misc.ActivityOpen(nameof(DailyGift)) && Misc.CanPurchaseDaily(Tables.ActivityConfig[nameof(DailyGift)]);

    private static bool SeasonPassOpen => Managers.GetCampGuidMgr().GetStepFinished(CampNpcBehaviorMgr.RichGuidStep);

    private static string? SnowManKey => Tables.ActivityConfig[nameof(SnowMan)].PurchaseKey.FirstOrDefault();

    /// <summary>
    /// Shared by the gift bag and the box. Both stay while quests are left, and the box stays
    /// longer if parcels remain to be opened.
    /// </summary>
    private static bool WinterDriveGoesOn => HasQuestsLeft(nameof(ChristmasGiftBag), Misc.ActivityOpen(nameof(ChristmasGiftBag)));

    private static int Parcels => (int)Inventory.GetItem(SpecialItemIdConstVal.RANDOM_PACKAGE);

    /// <summary>A countdown's text: the time alone on its last day, and in words before that.</summary>
    public static string GetTimtTip(double mls)
    {
        // A deadline that has passed counts as zero, so no negative time is shown. Exactly one day
        // left still gets the words; a millisecond less gets the time alone.
        string time = Tables.GetTimeInCurLanguage(Math.Max(0, mls));
        return mls < DateTimeUtil.m_Day_Mills ? time : Tip.Text(TipTimeRemaining, time);
    }

    /// <summary>
    /// A rule left out has a meaning. Without Shown an entry keeps the visibility it has, without
    /// Red, Offer and Upgrade its dot is left alone, and without Time its countdown is hidden.
    /// </summary>
    private Door[] MakeDoors() =>
    [
        new(Config, OnClickSetting, Red: () => Misc.ShowUpdateRed()),
        // Its dot follows the quests, in FreshQuests.
        new(SevenDay, OnClickSevenDay, Shown: () => Managers.GetQuestMgr().HasLoginRewardsLeft()),
        new(Cloth, OnCloth),
        new(MainBag, OnOpenMainBag,
            Shown: () => Managers.GetGemMgr().KnowsGems,
            Upgrade: () => Weapons.HasGemFor(Weapons.GetCurMainWeapon())),
        new(Rank, OnOpenRank),
        new(DebugBtn, OnDebugBtn, Shown: () => Global.IsDebug),
        new(Mail, OnMail, Shown: () => Managers.GetMailMgr().HaveMail(), Red: () => Managers.GetMailMgr().IsMailRed()),
        new(GetVEX, OnClickGetVEX, Shown: () => VexVideoLadder.Left > 0),

        new(SevenDaysReward, OnSevenDayReward,
            Shown: () => HasSevenDaysReward()
                || (!Managers.GetSevenDaysRewardMgr().IsOver && Managers.GetSevenDaysRewardMgr().HasQuestsLeft()),
            Red: HasSevenDaysReward),
        new(SurvivalBadge, OnRewardThat,
            Shown: () => SeasonPassOpen,
            Red: () => Misc.CanReceiveSurvivalBadge(),
            Time: () => OnLastDay(Misc.SurvivalBadgeEndTime - NowMills)),
        new(PassReward, OnOpenPassReward,
            Shown: () => Misc.CheckPassRewardOpen() && Misc.HasMilestonesLeft(),
            Red: () => Misc.CheckPassRewardRed(),
            Time: () => UnlessEndless(Misc.GetActivityEndTime(nameof(PassReward)) - NowMills)),

        new(FirstCharge, OnClickFirstPurchase, Shown: () => StoreOpen && Misc.FirstPurchase == 0, Offer: () => Misc.EveryDayFP == 0),
        new(MonthCard, OnClickMonthCard, Red: () => Misc.HasVEXReward(), Offer: () => Misc.MondCard2Red == 0),
        new(Growth, OnClickGrowth,
            Shown: () => StoreOpen && (Misc.ShowGrowthIcon() || Misc.ShowGrowthRemain()),
            Red: () => GrowthFund.First.CanClaim || GrowthFund.Second.CanClaim,
            Offer: () => Misc.GrowthRed == 0,
            Time: () => Misc.ShowGrowthRemain() ? GetTimtTip(TimeLeft(Misc.GrowthStart, GROWTH_DAY1)) : null),
        new(TimeGift1, OnTimeGift1,
            Shown: () => StoreOpen && RotatingOfferOnSale,
            Offer: () => Misc.TimeGift1Red == 0,
            Time: () => GetTimtTip(Misc.LoopLimitEndTime - NowMills)),
        new(LimitWeapon, OnLimitWeapon,
            Shown: () => LimitedWeaponOnSale,
            Offer: () => Misc.LimitWeaponRed == 0,
            Time: () => GetTimtTip(Misc.GetLimitWeaponEndTime() - NowMills)),
        new(DailyGift, OnDailyGiftUI, Shown: () => DailyGiftOnSale, Offer: () => Misc.DailyGiftRed == 0),

        new(GemBuy, OnGemBuy),
        new(GemBuyActive, OnGemBuyActive,
            Shown: () => Misc.ActivityOpen(nameof(GemBuyActive)),
            Red: () => Misc.FreeGemChip > 0,
            Offer: () => Misc.FreshGemRed == 0),
        new(SaleActivity, OnOpenSaleActivity, Shown: () => Sale.CheckIsOpen(), Red: () => Sale.CheckIsRed()),
        new(WinterSale, OnClickWinterSale, Shown: () => Managers.GetWinterSaleMgr().HasStock, Offer: () => Managers.GetWinterSaleMgr().WhetherTheShowRed()),
        new(NewGunLottery, OnNewGunLottery,
            Shown: () => Lottery.CheckIsOpen() && Lottery.HasPrizesLeft,
            Red: () => Lottery.IsHideReward() || Lottery.NextIsPaidFor,
            Offer: () => Lottery.CheckIsRed()),
        new(RobotLottery, OnRobotLottery,
            Red: () => Inventory.GetItem(SpecialItemIdConstVal.LOTTERYTICKET) > 0 && Managers.GetRobotLotteryMgr().CheckIsRed()),

        new(ChristmasGiftBag, OnChristmasGiftBag,
            Shown: () => WinterDriveGoesOn,
            Red: () => Misc.HaveActivityQuestToReceive(nameof(ChristmasGiftBag))),
        new(OpenChristmasBox, OnChristmasBox, Shown: () => WinterDriveGoesOn || Parcels > 0, Red: () => Parcels > 0),
        new(SumMoney, OnSumMoney,
            Shown: () => HasQuestsLeft(nameof(SumMoney), Misc.ActivityOpenByIssue(nameof(SumMoney))),
            Red: () => Misc.HaveActivityQuestToReceive(nameof(SumMoney)))
        {
            // Whoever has bought something is on his way to a reward.
            Early = () => Misc.HasBegunActivityQuest(nameof(SumMoney)),
        },
        new(SnowMan, OnSnowMan,
            Shown: () => Misc.ActivityOpen(nameof(SnowMan)) && Misc.CanPurchase(SnowManKey),
            Offer: () => Misc.SnowManRed == 0),
    ];

    private static bool IsOnSale(string? product) => !string.IsNullOrEmpty(product) && Misc.CanPurchaseProduct(product);

    /// <summary>Whether the player has come far enough to meet an entry.</summary>
    private static bool IsIntroduced(HubEntry entry) =>
        Tables.MainUIIconConfig.Get(entry.Node.Name) is not { } gate || FilterFactory.GetInstance().Filter(gate.condition);

    /// <summary>Whether an activity has a reward for the player now or, while it is open, may have one later.</summary>
    private static bool HasQuestsLeft(string activity, bool open) =>
        Misc.HaveActivityQuestToReceive(activity) || (open && Misc.HaveActivityQuestToFinish(activity));

    /// <summary>
    /// Turns negative once the end has passed, which GetTimtTip shows as zero.
    /// </summary>
    private static double TimeLeft(double start, string daysSetting) => DateTimeUtil.EndOf(start, GeneralSetting.Int(daysSetting)) - NowMills;

    /// <summary>
    /// With 30 hours left there is no countdown, with 5 hours there is one, and after the end null
    /// hides it again.
    /// </summary>
    private static string? OnLastDay(double timeLeft) => timeLeft is >= 0 and < DateTimeUtil.m_Day_Mills ? GetTimtTip(timeLeft) : null;

    /// <summary>An activity that runs for years has no countdown worth showing.</summary>
    private static string? UnlessEndless(double timeLeft) =>
        timeLeft < LongestCountdownDays * DateTimeUtil.m_Day_Mills ? GetTimtTip(timeLeft) : null;

    private static void ShowProduct(HubEntry entry, string? product)
    {
        // A product that does not parse, or whose item is unknown, leaves the icon as it was.
        if (ProductKey.TryParse(product, out var key) && Tables.ItemData.Get(key.ItemId) is { } item)
            entry.ShowIcon(item.image_grow);
    }

    private void BindEntries()
    {
        levelshow.OnClick(OnLevelDetail);
        rewardBox.OnClick(OnClickGetLDA);
        DayFightBtn.OnClick(OnClickEnterChallengePass);
        LimitFightBtn.OnClick(OnClickLimitFightBtn);
        OlItemBtn.OnClick(OnClickOnlineItem);
        OlcoinBtn.OnClick(OnClickOnlineCoin);
        TargetBtn.OnClick(OnClickNextDay);

        m_Doors = MakeDoors();
        foreach (var door in m_Doors)
        {
            // Looking at a feature often puts its dot out, so every tap redraws the dots.
            door.Entry.OnClick(() =>
            {
                // The handler goes first because it sets the flags, such as GrowthRed, that the
                // redraw reads.
                door.Open();
                ActivitiesRedPoint();
            });
        }
    }

    private void FreshEntries()
    {
        // Set-up comes before the rules are read, since some of them ask Misc about free chips and
        // the survival badge.
        Misc.InitFreeGem();
        if (SeasonPassOpen)
            Misc.InitSurvivalBadge();

        foreach (var door in m_Doors)
            door.Entry.Shown = door.Shown?.Invoke() ?? door.Entry.Shown;

        ShowProduct(TimeGift1, Misc.CurLoopLimitActivityProduct);
        ShowProduct(LimitWeapon, Misc.CurLimitWeapon);
        OpenChristmasBox.ShowCount(Parcels);
        GetVEXLight.Active = Misc.VideoVEXDataGift != 1;
        FreshCountdowns();

        // Has to follow the loop over Shown, which would otherwise bring gated entries back. The
        // dots come last because the columns count and arrange only entries that still show.
        CheckIconOpenPass();
        ActivitiesRedPoint();
    }

    private void ActivitiesRedPoint()
    {
        // A reward outranks an upgrade, and an upgrade an offer. GemBuyActive is red while there
        // are free chips; without them it shows the offer's dot until FreshGemRed is set, and then
        // none.
        foreach (var door in m_Doors)
            door.Entry.Call = door.Call ?? door.Entry.Call;
        // The columns pick their front entries and colour the summary dot by Call, so they refresh
        // after all dots are set. A column in motion skips this and picks up the calls when its
        // move ends.
        Left.Refresh();
        Right.Refresh();
    }

    /// <summary>
    /// Redraws the times alone and leaves visibility as it is.
    /// </summary>
    private void FreshCountdowns()
    {
        foreach (var door in m_Doors)
            door.Entry.ShowTime(door.Time?.Invoke());
    }

    private void CheckIconOpenPass()
    {
        // This can only hide. Early lifts the gate of progress, but an entry that its own Shown
        // rule has hidden stays hidden.
        foreach (var door in m_Doors)
            door.Entry.Shown &= IsIntroduced(door.Entry) || door.Early?.Invoke() == true;
    }

    /// <summary>An entry, what it opens, when it shows, when it has a reward, an unseen offer or an upgrade, and the time it has left.</summary>
    private sealed record Door(
        HubEntry Entry,
        Action Open,
        Func<bool>? Shown = null,
        Func<bool>? Red = null,
        Func<bool>? Offer = null,
        Func<bool>? Upgrade = null,
        Func<string?>? Time = null)
    {
        /// <summary>Whether it is needed although the player has not come far enough to be introduced to it.</summary>
        public Func<bool>? Early { get; init; }

        /// <summary>None for an entry whose dot is not set here.</summary>
        public EntryCall? Call =>
            Red is null && Offer is null && Upgrade is null ? null
            : Red?.Invoke() == true ? EntryCall.Reward
            : Upgrade?.Invoke() == true ? EntryCall.Upgrade
            : Offer?.Invoke() == true ? EntryCall.Offer
            : EntryCall.None;
    }
}
