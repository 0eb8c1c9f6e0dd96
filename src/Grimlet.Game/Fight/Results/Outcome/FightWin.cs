/*
 * Paces the reveal of a won pass. DelayCalcAnim goes straight to InitResNode unless the pass is a
 * main one, which first waits RankWaitSeconds. During that wait a first clear beyond the rank
 * threshold asks for the leaderboard score, and FreshUi turns the answer into m_HasRank, while
 * ReportFirstClear sets m_HasEfficiency by itself. AddRankAnim then reads both flags to pick the
 * animation and the remaining delays.
 */
namespace Grimlet.Game;

/// <summary>The win of a main, branch, hard or vehicle pass. A first clear also shows the rank and the camp's new income.</summary>
public sealed class FightWin : WinPanel
{
    private const int TipEfficiency = 10077;
    private const int TipPercentile = 10082;
    private const int GlobalBoardId = 11;

    /// <summary>How long a main pass waits for the server's answer.</summary>
    private const float RankWaitSeconds = 1.5f;

    private const float MainPassCloseSeconds = 1.7f;
    private const float BlockSeconds = 1f;

    /// <summary>The last four digits of a score, and of a pass id, are the serial.</summary>
    private const int SerialRange = 10000;

    private const float LowestPercentile = 0.4f;
    private const float HighestPercentile = 0.99f;

    [Bind] private Animator m_RankAndEfficiency = null!;
    [Bind] private Node m_Rank = null!, m_Efficiency = null!, m_NoviceTitleTxt = null!, m_GlobalTitleTxt = null!;
    [Bind] private Text m_NumTxt = null!, m_PerTxt = null!, m_Efficiency1Txt = null!, m_Efficiency2Txt = null!;

    private readonly Subscriptions m_ScoreListener = new();
    /// <summary>
    /// Also true when only a guessed percentile is shown, so it means that the rank block has
    /// something to say.
    /// </summary>
    private bool m_HasRank;
    private bool m_HasEfficiency;
    private int m_MaxPassId = -1;

    public override void Release()
    {
        // A panel released during the wait must not have its texts written by a late answer.
        m_ScoreListener.Clear();
        base.Release();
    }

    protected override void DelayCalcAnim()
    {
        if (FightTally.Pass.passType != PassTypeConstVal.Normal)
        {
            InitResNode(FirstIconSeconds);
            return;
        }

        m_DelayCloseTime = MainPassCloseSeconds;
        After(RankWaitSeconds, AddRankAnim);
        if (Passes.FirstPassMainPass && Passes.GetPassSerial() > GeneralSetting.Int(GeneralConfigConstVal.RANK_OPEN_PASS))
            ReportFirstClear(FightTally.Pass);
    }

    protected override void Leave()
    {
        FightResultManager.instance.ShowResultPopup(true);
        OfferRating();
    }

    private static string Efficiency(PassItem pass) =>
        Tip.Text(TipEfficiency, UiTools.FormateMoney(Tables.GetCampCoinInc() * pass.coinEfficiency));

    private void ReportFirstClear(PassItem pass)
    {
        m_MaxPassId = pass.id;
        // Listening starts before the request goes out, so that even an immediate answer is
        // caught.
        m_ScoreListener.Add(MsgIds.UpdateLeaderboardScore, FreshUi);
        MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.UpdateLeaderboardScore);

        m_HasEfficiency = Camp.GetCampSystemOpen();
        // Without a preceding pass in the table, both figures are this pass's own.
        m_Efficiency1Txt.Value = Efficiency(Tables.PassData.Get(pass.id - 1) ?? pass);
        m_Efficiency2Txt.Value = Efficiency(pass);
    }

    /// <summary>Shows the rank, or for a player who is not on the board a guess at how many others are behind.</summary>
    private void FreshUi(LeaderboardDownDTO rankInfo)
    {
        m_ScoreListener.Clear();
        m_GlobalTitleTxt.Active = rankInfo.leaderboardId == GlobalBoardId;
        m_NoviceTitleTxt.Active = !m_GlobalTitleTxt.Active;
        m_NumTxt.Value = $"{rankInfo.myRank}";
        m_NumTxt.Node.Active = m_HasRank = rankInfo.myRank > 0;
        m_PerTxt.Node.Active = !m_HasRank;
        if (m_HasRank)
            return;

        // With pass id 10030, a last score ending in 0060 and a draw of 0.5, this is 30.5 / 60,
        // about 0.508, shown as 50. A guess of 0.4 or less leaves the rank block out.
        float share = Math.Min(HighestPercentile, (Rng.Value + m_MaxPassId % SerialRange) / ((int)rankInfo.lastScore % SerialRange));
        m_HasRank = share > LowestPercentile;
        m_PerTxt.Value = Tip.Text(TipPercentile, (int)(share * 100f));
    }

    private void AddRankAnim()
    {
        // The wait is over: an answer arriving from here on is ignored, since the flags are about
        // to decide the animation.
        m_ScoreListener.Clear();
        var (state, blocks) = (m_HasRank, m_HasEfficiency) switch
        {
            (true, true) => ("FightRank2", 2),
            (true, false) => ("FightRank", 1),
            (false, true) => ("FlghtEfficiency", 1),
            _ => ("", 0),
        };
        m_Rank.Active = m_HasRank;
        m_Efficiency.Active = m_HasEfficiency;
        m_RankAndEfficiency.Node.Active = blocks > 0;
        if (blocks > 0)
            m_RankAndEfficiency.Play(state);

        // Each block holds things up for one more second: with two, the finds start after 2
        // seconds and m_CalcDelayTime is 1.7 + 2 = 3.7.
        m_CalcDelayTime = m_DelayCloseTime + blocks * BlockSeconds;
        InitResNode(blocks * BlockSeconds);
    }
}
