/*
 * Opens the package window for the offer given to InitBoxData, which must come before
 * UpdateRemainTime because that reads the stored offer.
 */
namespace Grimlet.Game;

/// <summary>The entry to a chapter's timed package. It goes when the offer is bought or runs out.</summary>
public sealed class EvilLevelUI_box : Widget
{
    [Bind(".")] private Button m_BoxButton = null!;
    [Bind] private Image m_BoxIcon = null!;
    [Bind] private Text m_BoxTimeTxt = null!;

    private EvilOriginRewardDTO m_RewardDTO = null!;

    public void InitBoxData(EvilOriginRewardDTO offer, double curTime)
    {
        m_RewardDTO = offer;
        m_BoxButton.OnClick(OnBoxButton);
        m_BoxIcon.SetSprite(GameConstVal.NumToIcon[Tables.EvilOriginChallenge[offer.m_ChallengeId].ranklevel]);
        UpdateRemainTime(curTime);
    }

    public void UpdateRemainTime(double curTime)
    {
        // The &= can only switch the node off, so a box once hidden is not brought back by a later
        // step.
        Node.Active &= Evil.IsChapterReward(m_RewardDTO.m_ChallengeId);
        // An end already passed shows as 0, not as a negative time.
        m_BoxTimeTxt.Value = Tables.GetTimeLongInCurLanguageHMS(Math.Max(0, m_RewardDTO.m_EndTime - curTime));
    }

    private void OnBoxButton() => Panels.OpenPanel(Wndid.EvilPackage, m_RewardDTO);
}
