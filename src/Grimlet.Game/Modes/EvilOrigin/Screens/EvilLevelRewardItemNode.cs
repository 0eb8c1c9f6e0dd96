/*
 * Opens the reward window for its chapter on a click and shows a mark by claim state; a state that
 * is neither claimable nor claimed hides both marks.
 */
namespace Grimlet.Game;

/// <summary>The chest of one chapter on the challenge stage's progress bar.</summary>
public sealed class EvilLevelRewardItemNode : Widget
{
    [Bind(".")] private Button m_Button = null!;
    [Bind] private Node m_CanReceive = null!, m_AlreadyReceive = null!;

    public void InitItem(EvilOriginChallengeItem chapter) => m_Button.OnClick(() => Panels.OpenPanel(Wndid.EvilRewardShow, chapter));

    public void UpdateState(int state)
    {
        m_CanReceive.Active = state == EvilOriginMgr.RewardClaimable;
        m_AlreadyReceive.Active = state == EvilOriginMgr.RewardClaimed;
    }
}
