/*
 * Opening the board puts up a touch mask, listens for the reply and only then sends the request,
 * so the reply finds its listener. The mask comes off when FreshUi draws the board or after two
 * seconds, and a reply later than that is still drawn.
 */
namespace Grimlet.Game;

/// <summary>The leaderboard of the normal line, as the server returns it: a podium, the rest, and the player's own place.</summary>
public sealed class RankUI : BaseUi
{
    private const int GlobalBoard = 11;
    private const float LongestWait = 2f;

    [Bind] private Button m_BtnC = null!;
    [Bind] private Node m_Board = null!, m_Waiting = null!, m_NoviceTitleTxt = null!, m_GlobalTitleTxt = null!, m_MyOutNumTxt = null!;
    [Bind] private Node m_NoAnswer = null!;
    [Bind("Top")] private RankUI_RankItem[] m_Podium = [];
    [Bind] private RankUI_RankItem m_RankItem = null!;
    [Bind] private Text m_MyInNumTxt = null!;

    protected override void InitOnceInfo()
    {
        m_BtnC.OnClick(TouchClose);
        AddTouchMask();
        After(LongestWait, () =>
        {
            RemoveTouchMask();
            m_NoAnswer.Active = true;
        });
        Listeners.Add(MsgIds.GetLeaderboard, FreshUi);
        MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.GetLeaderboard);
    }

    private void FreshUi(LeaderboardDTO board)
    {
        // The board node doubles as the mark that a reply has been drawn, so a second reply can't
        // add its rows again.
        if (m_Board.Active)
            return;

        RemoveTouchMask();
        m_Board.Active = true;
        m_Waiting.Active = false;
        m_GlobalTitleTxt.Active = board.leaderboardId == GlobalBoard;
        m_NoviceTitleTxt.Active = !m_GlobalTitleTxt.Active;

        var rows = new RowPool<RankUI_RankItem>(m_RankItem);
        foreach (var (place, entry) in (board.leaderboard ?? []).Index())
        {
            // An entry whose weapon is not in the item table is left out, yet it keeps its place:
            // with three podium places, a skipped second entry leaves that one unfilled and the
            // fourth still starts the list.
            if (Tables.ItemData.Get(entry.weapon) is { } weapon)
                (place < m_Podium.Length ? m_Podium[place] : rows.Add()).Show(entry, weapon, isPlayer: entry.rank == board.myRank);
        }

        m_MyInNumTxt.Value = $"{board.myRank}";
        m_MyInNumTxt.Node.Active = board.myRank >= 1;
        m_MyOutNumTxt.Active = board.myRank < 1;
    }
}
