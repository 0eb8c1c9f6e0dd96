/*
 * Fills the dominate pane of EvilLevelUI, which calls InitOnceInfo once to build the reward pool
 * and hook up the buttons, then ShowNodeUi when the stage turns to dominate. ShowNodeUi reads the
 * group rank once, so the number shown and the reward cells rest on the same value.
 */
namespace Grimlet.Game;

/// <summary>The event screen during the dominate stage: the player's place among the group's best, and what it will pay.</summary>
public sealed class DominateNode : Widget
{
    [Bind("Top")] private EvilLevelRankTop[] m_RankTopUis = [];
    [Bind] private EvilEffectBadge m_DominateSkill = null!;
    [Bind] private Image m_DominateContent = null!;
    [Bind] private Text m_WaveNum = null!, m_RankNum = null!;
    [Bind] private Button m_DominateStart = null!, m_PriviewBtn = null!;
    [Bind] private ItemShowNode m_Reward = null!;

    private RowPool<ItemShowNode> m_RankRewardList = null!;

    private static int Grade => Evil.GetData().m_EvilOriginDiffIndex;

    public void InitOnceInfo(EvilLevelUI ui)
    {
        m_RankRewardList = new RowPool<ItemShowNode>(m_Reward);
        m_DominateSkill.OnClick(() => ui.OnOpenSkillDes(Grade));
        m_DominateStart.OnClick(OnStartGame);
        m_PriviewBtn.OnClick(OnPriviewBtn);
    }

    public void ShowNodeUi()
    {
        m_DominateContent.SetSprite(GameConstVal.NumToIcon[Grade]);
        m_DominateSkill.Show(Grade);

        int rank = Evil.GetMyRank(isGroup: true);
        UpdateRankUiInfo(rank);
        UpdateRankRewardUi(rank);
    }

    private static void OnStartGame()
    {
        // A grade without a table row, or with an overlordPass of 0, makes the press do nothing.
        if (Tables.EvilOriginChallengeRankLevel.GetValueOrDefault(Grade) is { overlordPass: > 0 } chapter)
            EvilFightEntry.Request(chapter.overlordPass, Grade);
    }

    private static void OnPriviewBtn() => Panels.OpenPanel(Wndid.EvilRankRewardUI);

    private void UpdateRankUiInfo(int rank)
    {
        var standings = Evil.GetStandings(isGroup: true);
        // With five standings, places 5 and 6 get null, which a row draws as empty.
        foreach (var (place, row) in m_RankTopUis.Index())
            row.UpdateUi(standings.ElementAtOrDefault(place));
        m_WaveNum.Value = $"{Evil.EvilOriginWave}";
        m_RankNum.Value = $"{rank}";
    }

    private void UpdateRankRewardUi(int rank)
    {
        int[] reward = Tables.GroupRankReward.Find(range => range.Holds(rank))?.reward ?? [];
        // The array is flat pairs, so four numbers give two cells; its length must be even, or
        // pair[1] throws.
        m_RankRewardList.Fill(reward.Chunk(2), (cell, pair) => cell.SetUiInfo(pair[0], pair[1]));
    }
}
