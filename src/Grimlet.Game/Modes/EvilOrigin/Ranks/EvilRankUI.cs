/*
 * Lists the top of the group or global standings and tells the player his rank and the next range
 * to reach. SetUiState drives both: it restarts the routine that adds rows frame by frame, then
 * writes the rank texts. Opening and tab changes go through it, so the row pool must exist before
 * its first call.
 */
namespace Grimlet.Game;

/// <summary>The dominate stage's board of the player's group, or of everybody.</summary>
public sealed class EvilRankUI : BaseUi
{
    private const int TipUnranked = 10084;
    private const int TipMyRank = 10609;
    private const int TipNextRange = 10739;
    private const int m_MaxCount = 100;
    /// <summary>
    /// A global rank beyond this reads as unranked; a group rank is shown as a number whatever its
    /// size.
    /// </summary>
    private const int LastGlobalRank = 2000;

    /// <summary>A screenful. The rest of a board is added in the next frames, long before anyone can scroll there.</summary>
    private const int RowsPerFrame = 9;

    /// <summary>Players in the two best ranges are given no target.</summary>
    private const int FirstRangeWithTarget = 2;

    [Bind] private Button m_ColseBtn = null!;
    [Bind] private ToggleGroup m_Tabs = null!;
    [Bind] private ScrollView m_Board = null!;
    [Bind] private EvilRankUI_RankItem m_RankItem = null!;
    [Bind] private Text m_CurRankTxt = null!, m_TargetRankTxt = null!;

    private RowPool<EvilRankUI_RankItem> m_AllItems = null!;
    private Routine? m_Listing;

    public enum UiState { Group, Global }

    public void SetUiState(UiState state)
    {
        bool isGroup = state == UiState.Group;
        m_Tabs.Show((int)state);
        // Both boards fill the same pool, so a listing still under way would mix its remaining
        // rows into the new one.
        m_Listing?.Stop();
        m_Listing = StartRoutine(UpdateRankListUi(Evil.GetStandings(isGroup)));
        m_Board.Offset = 0f;

        UpdateRankInfoUi(isGroup);
    }

    protected override void InitOnceInfo()
    {
        m_AllItems = new RowPool<EvilRankUI_RankItem>(m_RankItem);
        m_ColseBtn.OnClick(TouchClose);
        m_Tabs.Changed += tab => SetUiState((UiState)tab);
        SetUiState(UiState.Group);
    }

    private IEnumerable<Wait> UpdateRankListUi(List<EvilLeaderboardItemDTO> standings)
    {
        m_AllItems.Clear();
        foreach (var screenful in standings.Take(m_MaxCount).Index().Chunk(RowsPerFrame))
        {
            // Index runs before Chunk, so place counts on across frames: the second screenful
            // starts at place 9, which is rank 10.
            foreach (var (place, entry) in screenful)
                m_AllItems.Add().UpdateUi(entry, isSelf: entry.max == EvilLeaderboardItemDTO.OwnRow, place + 1);
            yield return Wait.NextFrame;
        }
    }

    private void UpdateRankInfoUi(bool isGroup)
    {
        int rank = Evil.GetMyRank(isGroup);
        m_CurRankTxt.Value = !isGroup && rank > LastGlobalRank ? Tip.Text(TipUnranked) : Tip.Text(TipMyRank, rank);

        var ranges = isGroup ? Tables.GroupRankReward : Tables.GlobalRankReward;
        // The result is -1 if no range holds the rank, and that hides the target too.
        int own = ranges.FindIndex(range => range.Holds(rank));
        m_TargetRankTxt.Node.Active = own >= FirstRangeWithTarget;
        // The target is the worst rank of the next better range: if ranges[1] covers 4 to 10, a
        // player in ranges[2] is shown 10.
        if (own >= FirstRangeWithTarget)
            m_TargetRankTxt.Value = Tip.Text(TipNextRange, ranges[own - 1].endRank);
    }
}
