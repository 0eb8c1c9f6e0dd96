/*
 * Fills a two-tab list with the reward ranges of the group or of everybody, passing the player's
 * rank to each row so that it can mark its own range. Opening and tab changes both end in
 * SetRankType, which needs the row pool that InitOnceInfo builds first.
 */
namespace Grimlet.Game;

/// <summary>What each range of ranks is paid at the round's end, in the group or among everybody.</summary>
public sealed class EvilRankRewardUI : BaseUi
{
    private const int GroupTab = 0;

    [Bind] private Button m_CloseBtn = null!;
    [Bind] private ToggleGroup m_Tabs = null!;
    [Bind] private EvilRankRewardUI_RankItemUI m_RankItemUI = null!;

    private RowPool<EvilRankRewardUI_RankItemUI> m_AllItemList = null!;

    public void SetRankType(int type)
    {
        // A tab other than 0 is treated as the global one.
        bool isGroup = type == GroupTab;
        int rank = Evil.GetMyRank(isGroup);
        m_Tabs.Show(type);
        m_AllItemList.Fill(isGroup ? Tables.GroupRankReward : Tables.GlobalRankReward, (row, range) => row.Show(range, rank));
    }

    protected override void InitOnceInfo()
    {
        m_AllItemList = new RowPool<EvilRankRewardUI_RankItemUI>(m_RankItemUI);
        m_CloseBtn.OnClick(TouchClose);
        m_Tabs.Changed += SetRankType;
        SetRankType(GroupTab);
    }
}
