/*
 * Paints one day's tab from the values passed in and keeps none of them, so a change shows after
 * the next call of Show.
 */
namespace Grimlet.Game;

/// <summary>A day's tab in the newcomer's week.</summary>
public sealed class HD_SevenDaysReward_DayInfo : Widget
{
    private const int TipDay = 136370;

    [Bind] private Node m_SelectedBG = null!, m_Locking = null!, m_red = null!;
    [Bind] private Text m_DayNumTxt = null!;

    public void Show(int day, bool selected, bool locked, bool hasReward, Action tapped)
    {
        m_DayNumTxt.Value = Tip.Text(TipDay, day);
        (m_SelectedBG.Active, m_Locking.Active, m_red.Active) = (selected, locked, hasReward);
        // A locked tab takes taps too, which is how its preview is reached.
        Node.Require<Button>().OnClick(tapped);
    }
}
