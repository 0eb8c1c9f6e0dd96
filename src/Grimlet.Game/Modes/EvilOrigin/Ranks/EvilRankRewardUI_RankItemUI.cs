/*
 * Shows one range of ranks, its rewards and a marker if the player's rank lies in it.
 */
namespace Grimlet.Game;

/// <summary>One range of ranks with its rewards.</summary>
public sealed class EvilRankRewardUI_RankItemUI : Widget
{
    private const int TipOneRank = 10147;
    private const int TipRanks = 10148;

    [Bind] private Text m_RankNum = null!;
    [Bind] private Node m_CurRank = null!;

    /// <summary>Numbered from the right.</summary>
    [Bind("RewardItem")] private ItemShowNode[] m_RewardItems = [];

    public void Show(EvilOriginRankRewardItem range, int ownRank)
    {
        m_RankNum.Value = range.startRank == range.endRank
            ? Tip.Text(TipOneRank, range.startRank)
            : Tip.Text(TipRanks, range.startRank, range.endRank);
        m_CurRank.Active = range.Holds(ownRank);

        // The array holds id and count in turn; rewards beyond the slots are not shown.
        int shown = Math.Min(range.reward.Length / 2, m_RewardItems.Length);
        foreach (var (index, slot) in m_RewardItems.Index())
        {
            slot.Node.Active = index < shown;
            // Slots run from the right but pairs from the left: with three rewards, slot 0 takes
            // pair 2 and slot 2 takes pair 0. Hidden slots get a negative pair.
            int pair = shown - 1 - index;
            if (pair >= 0)
                slot.SetUiInfo(range.reward[2 * pair], range.reward[2 * pair + 1]);
        }
    }
}
