/*
 * Runs the prize wheels that follow a won pass. The wheel ids in the event record choose the
 * chapter whose table fills the sectors; a paid or advertised spin then leads to StartTurnReward.
 * The turn state goes from Ready through Spinning to Spun and decides which buttons show. The
 * prize is drawn and booked as owed before the animation, and settled when that ends or the panel
 * is released. Closing uses up the wheel, then moves on to a waiting super wheel or leaves.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>
/// The prize wheel after a won challenge pass: first the lucky wheel, then, by chance, the super wheel. A wheel waits until it is spun or
/// waived.
/// </summary>
public sealed class TurnTableUI : BaseUi
{
    public const int LuckyWheel = 0;
    public const int SuperWheel = 1;

    private const int TipWheelBroken = 135002;
    private const float SpinSeconds = 5f;
    /// <summary>
    /// Six full turns.
    /// </summary>
    private const float SpinDegrees = 2160f;
    private const float SectorDegrees = 60f;
    private const string TickSound = "Ui/Tick";

    /// <summary>Clockwise from the top.</summary>
    [Bind("reward")] private TurnTableUI_RewardItem[] m_AllRewardItems = [];

    [Bind] private Node m_RewardNode = null!, m_TurnTableBg_super = null!, m_LuckTitle = null!, m_SuperTitle = null!;
    [Bind] private Node m_LuckyBg = null!, m_SuperBg = null!;
    [Bind] private Button m_LuckBuyBtn = null!, m_LuckFreeBtn = null!, m_SuperBuyBtn = null!, m_WaiveBtn = null!, m_CloseBtn = null!;
    [Bind] private PriceTag m_LuckPriceTxt = null!, m_SuperBuyPriceTxt = null!;
    [Bind("Wheel")] private PopIn m_Entrance = null!;
    [Bind(".")] private ClearanceBox m_Box = null!;

    private bool m_IsSuper;
    private TurnState m_TurnState;
    /// <summary>
    /// The position in this table is also the sector's number, so a drawn index tells where the
    /// wheel must stop.
    /// </summary>
    private (int RowId, int Weight)[] m_RewardTable = [];
    /// <summary>
    /// Null until the first spin of this panel.
    /// </summary>
    private DebtDTO? m_Prize;

    private enum TurnState { Ready, Spinning, Spun }

    private static ItemDTO LuckPrice =>
        new(SpecialItemIdConstVal.VEX, GeneralSetting.Int(EVILLUCKPRICE), BehaviorTypeConstVal.OPT_EVILLEVEL_LUCKPRICE);

    private static ItemDTO SuperPrice =>
        new(SpecialItemIdConstVal.VEX, GeneralSetting.Int(EVILSUPERPRICE), BehaviorTypeConstVal.OPT_EVILLEVEL_SUPERPRICE);

    /// <summary>
    /// A table that is empty or has more rows than there are sectors hides all sectors and blocks
    /// spinning.
    /// </summary>
    private bool IsUsable => m_RewardTable.Length > 0 && m_RewardTable.Length <= m_AllRewardItems.Length;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        // The argument is compared as text, so the number 1 and the string 1 both open the super
        // wheel; null or anything else opens the lucky one.
        m_IsSuper = int.TryParse(arg?.ToString(), out int kind) && kind == SuperWheel;
        base.Init(name, info, arg);
        m_Box.Init(offered: true);
    }

    /// <summary>Goes on to the super wheel if one waits, and otherwise leaves.</summary>
    public override void TouchClose()
    {
        if (m_TurnState == TurnState.Spinning)
            return;

        // Leaving an unspun wheel waives it. After a spin the id is already 0, so clearing it
        // again does no harm.
        UseUp();
        if (!m_IsSuper && Evil.GetData().m_SuperRewardId != 0)
        {
            m_IsSuper = true;
            UpdateRewardUi();
            return;
        }

        ClearanceBox.Forfeit();
        base.TouchClose();
        CheckAndOpenEvilPackage();
    }

    public override void Release()
    {
        // Covers a panel taken down in mid-spin, before EndTurnReward has settled the prize.
        Owed.Settle(m_Prize);
        m_Box.GrantPrize();
        base.Release();
    }

    protected override void InitOnceInfo()
    {
        UpdateRewardUi();
        m_LuckBuyBtn.OnClick(OnLuckBuyBtn);
        m_SuperBuyBtn.OnClick(OnSuperBuyBtn);
        m_LuckFreeBtn.OnClick(OnLuckFreeBtn);
        m_WaiveBtn.OnClick(TouchClose);
        m_CloseBtn.OnClick(TouchClose);
    }

    /// <summary>
    /// Turns [11, 30, 12, 70] into (11, 30) and (12, 70). Null gives no pairs, and a last id
    /// without a weight is dropped.
    /// </summary>
    private static (int Id, int Weight)[] Pairs(int[]? flat) =>
        [.. (flat ?? []).Chunk(2).Where(pair => pair.Length == 2).Select(pair => (pair[0], pair[1]))];

    /// <summary>
    /// Returns a position, not an id. It is 0 when no weight is positive, even for an empty list,
    /// so a caller must allow for that.
    /// </summary>
    private static int Draw((int Id, int Weight)[] pairs) =>
        pairs.Any(pair => pair.Weight > 0) ? Rng.Weighted(Array.ConvertAll(pairs, pair => pair.Weight)) : 0;

    /// <summary>Offers the package of the chapter that the last win completed.</summary>
    private static void CheckAndOpenEvilPackage()
    {
        var record = Evil.GetData();
        // A completed grade lies one below the present one: with m_ChallengeDiffIndex at 4, the
        // offer of ranklevel 3 matches.
        var offer = record.m_PassRewards
            .Find(open => Tables.EvilOriginChallenge[open.m_ChallengeId].ranklevel + 1 == record.m_ChallengeDiffIndex);
        // Pass index 1 means that nothing has been won in the new grade yet, so the package comes
        // up only right after the completing win.
        if (offer is not null && record.m_ChallengePassIndex == 1)
            Panels.OpenPanel(Wndid.EvilPackage, offer);
    }

    private void UpdateRewardUi()
    {
        var record = Evil.GetData();
        var chapter = Tables.EvilOriginChallenge.Get(m_IsSuper ? record.m_SuperRewardId : record.m_LuckyRewardId);
        m_RewardTable = Pairs(m_IsSuper ? chapter?.superTurntable : chapter?.luckyTurntable);
        foreach (var (index, sector) in m_AllRewardItems.Index())
            sector.Show(IsUsable ? Tables.EvilOriginTurntable.Get(m_RewardTable.ElementAtOrDefault(index).RowId) : null);

        // Both wheels turn the same node, which still stands at the lucky wheel's final angle when
        // the super wheel follows.
        m_RewardNode.LocalAngle = 0f;
        m_LuckTitle.Active = m_LuckyBg.Active = !m_IsSuper;
        m_SuperTitle.Active = m_SuperBg.Active = m_TurnTableBg_super.Active = m_IsSuper;
        m_LuckPriceTxt.Show(LuckPrice);
        m_SuperBuyPriceTxt.Show(SuperPrice);
        Enter(TurnState.Ready);
        m_Entrance.Restart();
    }

    /// <summary>
    /// The conditional selects the field itself by reference, so the assignment clears the id in
    /// the record, which is then saved.
    /// </summary>
    private void UseUp()
    {
        var record = Evil.GetData();
        (m_IsSuper ? ref record.m_SuperRewardId : ref record.m_LuckyRewardId) = 0;
        Evil.ChangeDataSave();
    }

    private void Enter(TurnState state)
    {
        m_TurnState = state;
        m_WaiveBtn.Node.Active = state == TurnState.Ready;
        m_LuckBuyBtn.Node.Active = m_LuckFreeBtn.Node.Active = state == TurnState.Ready && !m_IsSuper;
        m_SuperBuyBtn.Node.Active = state == TurnState.Ready && m_IsSuper;
        m_CloseBtn.Node.Active = state == TurnState.Spun;
    }

    /// <summary>Nothing is taken for a wheel that cannot pay.</summary>
    private bool CanSpin()
    {
        if (!IsUsable)
            FloatingTip.Show(TipWheelBroken);
        return IsUsable && m_TurnState == TurnState.Ready;
    }

    private void BuySpin(ItemDTO price)
    {
        if (CanSpin() && ShopPayment.TryPay(price))
            StartTurnReward();
    }

    private void OnLuckFreeBtn()
    {
        if (CanSpin())
            AdManagerMediator.ShowRewardVedio(CompleteAd, AdShowSceneType.TurnLuckFree);
    }

    private void CompleteAd(bool res)
    {
        // The advertisement ends some time after the request, and by then the panel may be closed
        // or the wheel already spun.
        if (res && IsOpen && m_TurnState == TurnState.Ready)
            StartTurnReward();
    }

    private void StartTurnReward()
    {
        Enter(TurnState.Spinning);
        // The wheel is used up and the prize booked first, so the outcome does not depend on the
        // animation reaching its end.
        UseUp();
        int index = Draw(m_RewardTable);
        m_Prize = Owed.Add(DrawPrize(m_RewardTable[index].RowId));
        int sectorsPassed = 0;
        // Index 2 ends at 120 - 2160 = -2040 degrees, which is the same position as 120, two
        // sectors on from the start.
        Tween.Value(m_RewardNode, 0f, SectorDegrees * index - SpinDegrees, SpinSeconds, Turn)
            .Eased(Ease.OutCubic).Then(EndTurnReward);

        void Turn(float angle)
        {
            m_RewardNode.LocalAngle = angle;
            // The count changes halfway between sectors: -29 degrees rounds to 0, -31 to -1. A
            // frame that skips several sectors ticks once.
            int passed = (int)MathF.Round(angle / SectorDegrees);
            if (passed != sectorsPassed)
                Global.gApp.gAudioSource.PlayOneShot(TickSound);
            sectorsPassed = passed;
        }
    }

    /// <summary>
    /// Draws a second time, now among the contents of the sector's row. A missing row or a drawn id
    /// that is not positive gives an empty prize.
    /// </summary>
    private static List<ItemDTO> DrawPrize(int rowId)
    {
        if (Tables.EvilOriginTurntable.Get(rowId) is not { } row)
        {
            Log.Error("转盘抽奖数据有错 " + rowId);
            return [];
        }

        var contents = Pairs(row.content);
        if (contents.ElementAtOrDefault(Draw(contents)).Id is not (> 0 and int itemId))
            return [];

        // The number belongs to the row, not to the drawn item, so whichever item is drawn pays
        // that amount; only gold is scaled.
        double amount = itemId == SpecialItemIdConstVal.GOLD ? TurnTableUI_RewardItem.GoldOf(row) : row.number;
        return [new(itemId, amount, BehaviorTypeConstVal.OPT_EVILLEVEL_TURNREWARD)];
    }

    private void EndTurnReward()
    {
        Enter(TurnState.Spun);
        if (Owed.Settle(m_Prize))
            RewardFlight.Launch(m_Prize!.items, m_RewardNode.Position);
    }

    private void OnLuckBuyBtn() => BuySpin(LuckPrice);

    private void OnSuperBuyBtn() => BuySpin(SuperPrice);
}
