/*
 * Carries a spin from the tap to the collected reward. OnSpinBtn settles the result and takes the
 * price before a reel moves, so the reels merely act out what is decided. After RollSeconds,
 * OnEndAllRoll marks a pair or three alike and waits for the collect button, or collects by itself
 * for other results. OnCollectBtn shows the rewards and brings the spin button back. m_IsEndRoll
 * and the collect button together make up IsIdle, which holds back the screen's other actions
 * meanwhile.
 */
using static Grimlet.Game.RobotLotteryMgr;

namespace Grimlet.Game;

public sealed partial class RobotLotteryUI
{
    /// <summary>
    /// Has to outlast the slowest reel, which takes 1 s, because the landing symbols are read when
    /// this time is up.
    /// </summary>
    private const float RollSeconds = 1.5f;
    private const float BannerSeconds = 1f;

    private static readonly float[] s_reelSeconds = [0.6f, 0.8f, 1f];

    private readonly Dictionary<int, int> m_LotteryData = [];

    [Bind("SlotMachine")] private SlotMachine[] m_Reels = [];
    [Bind] private Button SpinBtn = null!, CollectBtn = null!;
    [Bind] private Node BigWin = null!, Win = null!;

    /// <summary>
    /// Rewards of the current spin that have not been shown; null once they have been, which is how
    /// Release knows whether any are left.
    /// </summary>
    private List<ItemDTO>? m_AllRewardItemDTO;
    private Routine? m_HideWin;
    private bool m_IsEndRoll = true;

    public bool IsEndRoll() => m_IsEndRoll;

    /// <summary>No reels turn and no win waits to be collected.</summary>
    public bool IsIdle => m_IsEndRoll && !CollectBtn.Node.Active;

    private static Node WinMark(SlotMachine reel, int prizeLv) => reel.Node.Parent!.Child(prizeLv == Pair ? "yaojiang1" : "yaojiang2");

    private void BuildReels()
    {
        var symbols = Rules.Symbols.ConvertAll(reward => IconOf(Tables.RobotLottery_reward[reward].itemId));
        // The extra symbol goes last, so its index equals Rules.Symbols.Count, the value on which
        // StopsFor relies.
        if (IsExchanged)
            symbols.Add(GeneralSetting.Text(GeneralConfigConstVal.ROBOTLOTTERYICON7));

        foreach (var reel in m_Reels)
        {
            reel.InitChild(symbols.Count);
            foreach (var (child, sprite) in reel.ChildTsfs().Zip(symbols))
                child.Require<Image>().SetSprite(sprite);
        }
    }

    private void OnSpinBtn()
    {
        if (!Machines.IsCanLottery(m_CurRobotIndex))
        {
            FloatingTip.Show(CommonTips.TipDoneForToday);
            return;
        }

        if (!Inventory.CanReduce(Price))
        {
            if (IsFirstMachine)
                ShopUI.Active = true;
            else
                FloatingTip.ShowShortOf(Rules.PriceItemId);
            return;
        }

        // The result comes first and the payment second: when either fails the spin ends here,
        // with no count added and no reel started.
        if (!Machines.RobotLottery(out int prizeLv, out var state, m_CurRobotIndex, m_LotteryData) || !Inventory.ReduceItem(Price))
            return;

        Machines.AddLotteryCount(m_CurRobotIndex);
        m_AllRewardItemDTO = Machines.LotteryDataToItem(m_CurRobotIndex, state, m_LotteryData);
        // Zip ends with its shortest input, so an empty set of stops starts no reel.
        foreach (var (reel, symbol, seconds) in m_Reels.Zip(StopsFor(prizeLv, state), s_reelSeconds))
            reel.StartRoll(symbol, seconds);

        UpdateSpinTicket();
        m_IsEndRoll = false;
        SpinBtn.Node.Active = false;
        After(RollSeconds, () => OnEndAllRoll(prizeLv));
    }

    /// <summary>The symbol on which each reel stops; none for the guaranteed reward, which leaves the reels still.</summary>
    private int[] StopsFor(int prizeLv, RobotLotteryState state)
    {
        // Lands the reels on the extra symbol that BuildReels appends after the regular ones for
        // an exchanged machine.
        if (state == RobotLotteryState.Super7)
            return [.. m_Reels.Select(_ => Rules.Symbols.Count)];

        int[] drawn = [.. m_LotteryData.Keys.Select(reward => Machines.GetLotteryRewardItemIndex(m_CurRobotIndex, reward))];
        // A pair needs one reel that differs. With drawn [4, 1] and oddReel 2 the stops are 4, 4,
        // 1; for three alike, -1 matches no reel and all stop on drawn[0].
        int oddReel = prizeLv == Pair ? Rng.Range(0, m_Reels.Length) : -1;
        return prizeLv switch
        {
            AllDifferent => drawn,
            Pair or ThreeAlike => [.. m_Reels.Select((_, reel) => drawn[reel == oddReel ? 1 : 0])],
            _ => [],
        };
    }

    private void OnEndAllRoll(int prizeLv)
    {
        m_IsEndRoll = true;
        if (prizeLv is not (Pair or ThreeAlike))
        {
            // Nothing is lined up to celebrate, so the reward is shown without a tap on the
            // collect button.
            OnCollectBtn();
            return;
        }

        // Groups the reels by the symbol they stopped on and takes the largest group: two reels of
        // 4, 4, 1, or all of them when they are alike.
        foreach (var reel in m_Reels.GroupBy(reel => reel.CurRollIndex()).MaxBy(alike => alike.Count())!)
        {
            reel.PlayAllAnimator();
            WinMark(reel, prizeLv).Active = true;
        }

        CollectBtn.Node.Active = true;
        (prizeLv == Pair ? Win : BigWin).Active = true;
        m_HideWin = After(BannerSeconds, OnHideWin);
    }

    private void OnHideWin() => BigWin.Active = Win.Active = false;

    private void OnCollectBtn()
    {
        // The player may collect before the banner's second is over, so its timer is stopped and
        // the banners are hidden at once.
        m_HideWin?.Stop();
        OnHideWin();
        if (m_AllRewardItemDTO is { } rewards)
            CommonGetItemUI.Show(rewards, CheckIsAddDiamondCount);
        // Cleared after being shown, so that neither another collect nor Release shows the same
        // rewards twice.
        m_AllRewardItemDTO = null;

        foreach (var reel in m_Reels)
        {
            reel.StopAllAnimator();
            WinMark(reel, Pair).Active = WinMark(reel, ThreeAlike).Active = false;
        }

        // The rewards may have changed the chips and tickets held, so both displays are drawn
        // again.
        UpdateHoldings();
        CollectBtn.Node.Active = false;
        SpinBtn.Node.Active = true;
    }
}
