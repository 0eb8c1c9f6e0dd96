/*
 * Draws one gift box as closed, lit when claimable, or opened, and passes taps to the caller.
 */
namespace Grimlet.Game;

/// <summary>A gift box on a progress bar.</summary>
public sealed class QuestGiftBox : Widget
{
    [Bind] private Node m_Light = null!, m_Opened = null!;
    [Bind] private Button m_btnBox = null!;
    [Bind] private Text m_Num = null!;

    public void Show(int state, int target, Action tapped)
    {
        m_Light.Active = state == QuestStateConstVal.CAN_RECEIVE;
        m_Opened.Active = state == QuestStateConstVal.RECEIVED;
        // An unearned box can be tapped as well; once received, the button gives way to m_Opened.
        m_btnBox.Node.Active = state != QuestStateConstVal.RECEIVED;
        m_btnBox.OnClick(tapped);
        m_Num.Value = $"{target}";
    }
}
