/*
 * Runs a gem trial from offer to fight. The opener calls InitDiamond once the panel is open, to
 * choose the gem, the button and the note. A press then plays a video, and CompleteAd lends the
 * gem and enters the challenge after a short delay.
 */
namespace Grimlet.Game;

/// <summary>
/// Shows one of today's gems at its highest level. If the player's gun can use it, a video lends it for the daily challenge, which starts
/// at once.
/// </summary>
public sealed class ChallengeGemShow : BaseUi
{
    private const int TipUseless = 135115;
    private const int TipReplaces = 135117;
    private const float EnterDelay = 0.5f;

    [Bind] private Button m_BtnC = null!, m_BtnTry = null!;
    [Bind] private Text m_ItemNameTxt = null!, m_ItemTips = null!, m_Note = null!;
    [Bind] private Node m_PosGemNode = null!;

    private int m_TryGem = -1;

    public void InitDiamond(int gemId)
    {
        m_TryGem = gemId;
        GemNode.ShowUnder(m_PosGemNode, gemId);
        m_ItemNameTxt.Tip = Tables.ItemData[gemId].sourceLanguage;
        m_ItemTips.Value = ItemDetailBubble.Describe(Tables.ItemData[gemId]);
        bool isUseful = Weapons.WouldUseGem(gemId);
        m_BtnTry.Node.Active = isUseful && Passes.CanEnterChallengePass();
        int lent = Passes.GetCurChallengeDTO()?.trialGem ?? 0;
        // A gem that is already lent needs no note, though the button above still follows the
        // usual rule.
        if (lent == gemId)
            return;

        if (!isUseful)
            m_Note.Tip = TipUseless;
        else if (!m_BtnTry.Node.Active)
            m_Note.Value = ChallengeEntranceUI.NoAttemptsLeft;
        else if (lent > 0)
            m_Note.Value = Tip.Text(TipReplaces, Tip.ItemName(lent));
    }

    protected override void InitOnceInfo()
    {
        m_BtnC.OnClick(TouchClose);
        m_BtnTry.OnClick(OnTryDiamond);
    }

    private void OnTryDiamond()
    {
        if (ChallengeEntranceUI.CheckAttemptLeft())
            AdManagerMediator.ShowRewardVedio(CompleteAd, AdShowSceneType.GemTry);
    }

    private void CompleteAd(bool result)
    {
        if (!result)
            return;

        // Lent before the check below, so closing the panel during the video forgoes only the
        // automatic start, not the gem.
        Passes.LendGem(m_TryGem);
        if (!IsOpen)
            return;

        AddTouchMask();
        After(EnterDelay, () =>
        {
            RemoveTouchMask();
            ChallengeEntranceUI.EnterChallenge();
        });
    }
}
