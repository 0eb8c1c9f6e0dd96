/*
 * Init picks the multiplier, writes the amounts, queues the offers and sets up the box. The claims
 * all end in CompleteSelect of the base: plain and coupon claims go there directly, while a
 * watched video first counts down in OnUpdate. Each of these three sets the reward type on Results
 * before it settles, since settling closes the popup.
 */
namespace Grimlet.Game;

/// <summary>The settlement of every fight that pays gold. It also carries the clearance box, and may bring an offer.</summary>
public sealed partial class FightResult : SettlementPanel
{
    private const int LuckRange = 10000;
    private const int AdDelayFrames = 3;
    private const float CountSeconds = 0.06f;

    [Bind] private Node m_NornalNode = null!, m_TenNode = null!, m_AdIcon10 = null!;
    [Bind] private Button m_Btn10 = null!, m_Btnnormal = null!;
    [Bind] private Text m_Btn2txt = null!, m_Btn3txt = null!, m_timetxt = null!;
    [Bind] private Text m_CmNum = null!, m_CmNum3 = null!, m_CmNum4 = null!, m_CmNum5 = null!;
    [Bind] private ExperienceGain m_Experience = null!;
    [Bind(".")] private ClearanceBox m_Box = null!;

    private AdType m_AdType = AdType.THREE;

    /// <summary>Frames until a watched video settles the fight; -1 while none does.</summary>
    private int m_AdDelay = -1;

    /// <summary>The multiplier on offer.</summary>
    public enum AdType { THREE = 3, FOUR = 4, FIVE = 5, TEN = 10 }

    public bool GameWin { get; set; }

    /// <summary>
    /// The enum's values are the factors themselves, so the cast is all it takes.
    /// </summary>
    protected override int Multiplier => (int)m_AdType;

    private static bool IsMainPass => FightTally.Pass.passType == PassTypeConstVal.Normal;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        // Must come before the labels and amounts below, which read Multiplier.
        m_AdType = ChooseMultiplier();
        m_Btn2txt.Value = m_Btn3txt.Value = Tip.Text(CommonTips.TipClaimTimes, Multiplier);
        m_TenNode.Active = m_AdType == AdType.TEN;
        m_NornalNode.Active = !m_TenNode.Active;
        // Runs the label from 1 up to 10 in nine steps of 0.06 seconds.
        if (m_TenNode.Active)
            CountUp(1);

        m_CmNum.Value = GoldText(1);
        m_CmNum3.Value = m_CmNum4.Value = m_CmNum5.Value = GoldText(Multiplier);
        m_Experience.Show(Results.ExpDue());
        // The lucky button has one handler, chosen on opening: it spends a coupon if one applies,
        // and otherwise plays the video.
        m_Btn10.OnClick(TakesCoupon ? OnMultAward : OnclickMultAward);
        if (TakesCoupon)
            m_Btn10.Node.Child("Means").Require<Image>().SetSprite(Tables.ItemData[SpecialItemIdConstVal.TRIPLE_COUPON].image_grow);
        m_Btnnormal.OnClick(OnClickConfirm);

        InTurn(ShowMonthCardUI);
        InTurn(ShowDiscountedDailyGift);
        m_Box.Init(offered: FightTally.Pass.passType is not (PassTypeConstVal.EvilDominate or PassTypeConstVal.Vehicle));
    }

    public override void TouchClose()
    {
        ClearanceBox.Forfeit();
        base.TouchClose();
    }

    public override void Release()
    {
        // Pays a prize whose light had not stopped yet when the popup went away.
        m_Box.GrantPrize();
        base.Release();
    }

    protected override void OnUpdate()
    {
        // From 3, two updates count down and return, and the third reaches 0 and settles.
        if (m_AdDelay < 0 || --m_AdDelay > 0)
            return;

        // Back to -1 first, so that the settlement runs once.
        m_AdDelay = -1;
        Results.SetRewardType(FightResultManager.RewardType.AD);
        CompleteRaised();
    }

    protected override void OnclickMultAward()
    {
        ReportLogUtil.instance.SendClickLog(IsMainPass ? ClickEnum.GAME_BALANCE_AD : ClickEnum.GAME_SPECIAL_BALANCE_AD);
        base.OnclickMultAward();
    }

    protected override void OnClickConfirm()
    {
        // A video that has been watched settles by itself in a moment, and for more.
        if (m_AdDelay >= 0)
            return;

        ReportLogUtil.instance.SendClickLog(IsMainPass ? ClickEnum.GAME_BALANCE_NORMAL : ClickEnum.GAME_SPECIAL_BALANCE_NORMAL);
        Results.SetRewardType(FightResultManager.RewardType.NONE);
        base.OnClickConfirm();
    }

    protected override void OnVideoWatched()
    {
        // The raise is passed on as soon as the video ends; only the settlement waits for the
        // countdown.
        Results.Raise(Multiplier);
        m_AdDelay = AdDelayFrames;
    }

    /// <summary>The lucky multiplier has one try only.</summary>
    protected override void OnVideoMissed()
    {
        // Settles at once for the single gold instead of unlocking the buttons for another try, as
        // the base does.
        if (m_AdType == AdType.TEN)
            CompleteSelect(1, RaisedCoins, m_AdIcon10);
        else
            base.OnVideoMissed();
    }

    /// <summary>
    /// OnMultAward calls this just before it settles, so the type is in place by then.
    /// </summary>
    protected override void OnCouponUsed() => Results.SetRewardType(FightResultManager.RewardType.TRIPLE_COUPON);

    protected override void EnableButtons(bool enabled)
    {
        base.EnableButtons(enabled);
        m_Btn10.Interactable = m_Btnnormal.Interactable = enabled;
    }

    /// <summary>The multiplied gold and, smaller, that of the gold bags, which no video multiplies.</summary>
    private static string GoldText(int times)
    {
        // What the single total holds beyond the award is the bags' share: a total of 130.7 and an
        // award of 100 leave 30, shown at times 3 as 300 +30.
        double bags = Math.Floor(Results.GoldFor(1)) - Results.AwardGold;
        string gold = UiTools.FormateMoney(Results.AwardGold * times);
        return bags > 0 ? $"{gold} <size=32>+{UiTools.FormateMoney(bags)}</size>" : gold;
    }

    private static AdType ChooseMultiplier()
    {
        // The draw runs from 1 to 10000, so a tenTimes of 500 gives a 5% chance and 0 gives none.
        // Without gold the lucky offer is ruled out.
        if (Rng.Range(1, LuckRange + 1) <= FightTally.Pass.tenTimes && HasGold)
            return AdType.TEN;
        // Holding the item is enough, as nothing is used up here; five wins over four when both
        // are held.
        if (Inventory.GetItem(SpecialItemIdConstVal.FIVE_TIMES) > 0)
            return AdType.FIVE;
        return Inventory.GetItem(SpecialItemIdConstVal.FOUR_TIMES) > 0 ? AdType.FOUR : AdType.THREE;
    }

    private void CountUp(int times)
    {
        m_timetxt.Value = Tip.Text(CommonTips.TipTimes, times);
        if (times < Multiplier)
            After(CountSeconds, () => CountUp(times + 1));
    }
}
