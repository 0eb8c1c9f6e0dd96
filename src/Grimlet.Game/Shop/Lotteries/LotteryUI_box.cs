/*
 * Shows a box as closed or spent according to the lottery's record, and opens it when LotteryUI
 * passes on a tap. The box keeps nothing but its number; whether it is open is asked of LotteryMgr
 * each time.
 */
namespace Grimlet.Game;

/// <summary>One of the lottery's numbered boxes.</summary>
public sealed class LotteryUI_box : Widget
{
    private const int TipAlreadyOpen = 10914;
    private const float LiftSeconds = 0.4f;
    private const float LiftedScale = 1.3f;

    [Bind(".")] private Button m_Button = null!;
    [Bind] private ChestView m_BoxMove = null!;
    [Bind] private Node m_Spent = null!;
    [Bind] private Text m_Num = null!;

    private int m_BoxIndex;

    private static LotteryMgr Lottery => Managers.GetLotteryMgr();

    /// <summary>
    /// index is the number that the lottery records, counted from 1, and not a position in the
    /// array.
    /// </summary>
    public void Init(int index, Action tapped)
    {
        m_BoxIndex = index;
        m_Num.Value = $"{index}";
        m_Button.OnClick(tapped);
    }

    public void UpdateUi()
    {
        m_Spent.Active = Lottery.IsOpenIndex(m_BoxIndex);
        m_BoxMove.Node.Active = !m_Spent.Active;
    }

    /// <summary>Opens this box for good, unless it is open already.</summary>
    public bool TryOpen(Action opened)
    {
        if (Lottery.IsOpenIndex(m_BoxIndex))
        {
            FloatingTip.Show(TipAlreadyOpen);
            return false;
        }

        // Recorded before the animation starts, so the box counts as open even if the screen
        // closes before the burst.
        Lottery.AddRecordIndex(m_BoxIndex);
        // The lift has to finish before the burst begins, and opened is handed on to the burst.
        Tween.Scale(m_BoxMove.Node, LiftedScale, LiftSeconds).Eased(Ease.OutBack).Then(() => m_BoxMove.Burst(opened));
        return true;
    }
}
