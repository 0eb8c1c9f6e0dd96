namespace Grimlet.Game;

/// <summary>
/// The save record of <see cref="MiscMgr"/>. The field names and their order are the file's format; times are milliseconds of
/// <see cref="DateTimeUtil"/>, and maps by item are keyed by the id as text.
/// </summary>
public sealed class MiscDTO
{
    /// <summary>The first login of the last day that had one.</summary>
    public double lastLoginDay = NowMills;
    public int sumLoginDay = 1;
    public int continuousLoginDay = 1;

    /// <summary>Unused; like the other unused fields it stays so that the file keeps its shape.</summary>
    public int bbb = 1000;
    public int retainDays;
    public double createDate = NowMills;
    public double lastLoginTime;
    public double lastOffline;
    public int firstMain;
    public int AdEnegyTimes;
    public double LastAdEnegyMills;
    public int AdBoxTimes;
    public double LastAdBoxMills;
    public int EveryDayFP;

    /// <summary>Unused: <see cref="FirstPurchaseNew"/> holds the flag.</summary>
    public int FirstPurchase;
    public int FirstPurchaseNew;
    public double totalOnLineTime;

    /// <summary>Air-drop boxes collected today, packed as login day * 100000 + count.</summary>
    public int getTimesEachDay;

    /// <summary>The day of the video ladder, as year * 1000 + day of the year.</summary>
    public int VideoVEXData;
    public int VideoVEXDatatTimes;
    public int VideoVEXDataGift;
    public double LastVideoVEXDataMills;
    public Dictionary<string, int> orderDic = [];

    /// <summary>The product of each delivered order.</summary>
    public Dictionary<string, string> orderProducts = [];
    public double sumPurchase;
    public int sumPurchaseTimes;
    public int sumAdTimes;
    public string? language;
    public int showTimeGiftToday;
    public int showLimitWeaponToday;
    public int startTimesToday;
    public string? timeGiftEndTime;
    public double timeGiftStartTime;
    public Dictionary<string, int> purchaseTimesDic = [];
    public bool HasOpendCampUi;
    public List<int> Dialogues = [];
    public Dictionary<string, ItemDTO> skinMap = [];
    public int curSkin;
    public int rescue;
    public int rescueLv = 1;
    public double rescueSkillTime;
    public int rescueBuyTimes;

    /// <summary>Negative while the one-time gem compensation is still due.</summary>
    public int GemCompensation = -1;
    public int fallBoxType = MiscMgr.NoFallBox;
    public double fallBoxOnLineTime;
    public double fallBoxFocusTime;
    public int fireworks;

    /// <summary>Unused: <see cref="curLoopLimitProduct"/> holds the product.</summary>
    public string? curLoopLimitActivityProduct;

    /// <summary>Unused: <see cref="loopLimitStartTime"/> holds the time.</summary>
    public double loopLimitActivityStartTime;
    public string? curLoopLimitProduct;
    public double loopLimitStartTime;
    public string? lastLoopLimitProduct;
    public Dictionary<string, double> loopLimitLastTime = [];
    public Dictionary<string, ItemDTO> itemMap = [];
    public Dictionary<string, double> packageMap = [];
    public ActivityItemDTO? growth1;
    public ActivityItemDTO? growth2;
    public ActivityItemDTO? vexMonthCard;
    public ActivityItemDTO? adMonthCard;
    public double growthStart;
    public double lastFreshSurvivalBadgeTime;
    public int survivalBadgeTimes;
    public double survivalBadgeStartTime;
    public string? survivalBadgePeriods;
    public int survivalBadgeOpen;
    public Dictionary<string, SurvivalBadgeQuestItemDTO> survivalBadgeQuestMap = [];
    public int FirstPurchaseUITryTimes;
    public int ShopWpnTryTimes;
    public int moneyGrowthNewbie;
    public int loopLimitNewbie;
    public int updateTip;
    public double limitWeaponStartTime;
    public string? curLimitWeapon;
    public Dictionary<string, double> limitWeaponLastTime = [];
    public double limitSkinStartTime;
    public int timeGift2Red;
    public int mondCard2Red;
    public int timeGift1Red;
    public int limitWeaponRed;
    public int growthRed;
    public Dictionary<string, ActivityDTO> activityMap = [];
    public int snowManRed;
    public int dailyGiftRed;
    public int lastPurchaseVexDay = -1;
    public int LastPurchaseVexDiscount = QuestStateConstVal.UNFINISH;
    public int discountDailyGiftTimes;
    public Dictionary<string, int> limitWeaponMap = [];
    public List<GemBuyDTO> gemBuyDTOs = [];
    public double lastFreshGemBuy;
    public double lastReduceGemBuy;
    public double freeGemChip;
    public double freeGemChipInitTime;
    public int freshGemRed;
    public int newGemBuy;
    public int gemBuyFreshTimes;
    public int deleteSumMoneyTask;
    public int todayInitPassId;
    public int fastToday;
    public int curFastLv;
    public List<PassRewardItemDTO> passRewardItemList = [];
    public int passRewardRed;
    public List<MailDTO> clientMails = [];

    /// <summary>Starts far above the server's mail ids so that the two never meet.</summary>
    public int clientMailIdx = 900_000_000;

    /// <summary>The server's mails that have been collected, whatever a server may still say of them.</summary>
    public List<string> receivedMails = [];

    // Null in the saves of older builds.
    public GameDay? today;
    public GameDay? campDay;
    public GameClock? clock;

    /// <summary>When the last season had begun, if it was paid for and ended in an absence.</summary>
    public double? paidSeasonEndedAway;
}
