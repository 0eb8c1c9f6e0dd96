/*
 * Shows one chapter's reward and pays it on request. Init stores the chapter before the base Init
 * runs, since InitOnceInfo and the claim state depend on it. The state is read afresh from the
 * event manager at each use and decides the label, whether the button works and whether a claim
 * goes through.
 */
namespace Grimlet.Game;

/// <summary>
/// The reward of a chapter, to be claimed once its grade is completed. Its argument is the chapter.
/// </summary>
public sealed class EvilRewardShow : BaseUi
{
    private const int TipLocked = 10137;
    private const int TipClaimed = 10138;
    private const int TipClaim = 10139;
    private const int TipTitle = 10140;
    private const int TipHow = 10141;

    [Bind] private Button m_BtnC = null!, m_BtnTry = null!;
    [Bind] private Text m_TitleNameTxt = null!, m_ItemTips = null!, m_ReceiveBtnTxt = null!;
    [Bind(".")] private ItemCards m_Cards = null!;

    private EvilOriginChallengeItem m_CurPassData = null!;

    /// <summary>
    /// The state is looked up by chapter id, whereas OnBtnTry records the claim by ranklevel; the
    /// two must not be swapped.
    /// </summary>
    private int ClaimState => Evil.GetDifficultyRewardsStsteById(m_CurPassData.id);

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        m_CurPassData = arg as EvilOriginChallengeItem ?? throw new ArgumentException("The reward needs its chapter.", nameof(arg));
        base.Init(name, info, arg);
    }

    protected override void InitOnceInfo()
    {
        string grade = GameConstVal.NumToStr[m_CurPassData.ranklevel];
        m_TitleNameTxt.Value = Tip.Text(TipTitle, grade);
        m_ItemTips.Value = Tip.Text(TipHow, grade);
        m_Cards.Show(m_CurPassData.chapterReward);
        UpdateBtnStr();
        m_BtnTry.OnClick(OnBtnTry);
        m_BtnC.OnClick(TouchClose);
    }

    private void OnBtnTry()
    {
        if (ClaimState != EvilOriginMgr.RewardClaimable)
            return;

        // Recorded before the payout, so that a payout that breaks off cannot be claimed again.
        Evil.UpdateDifficultyRewardsStste(m_CurPassData.ranklevel);
        List<ItemDTO> received = [];
        // The array must hold whole pairs: [5, 10, 6, 1] pays 10 of item 5, then 1 of item 6.
        foreach (int[] pair in m_CurPassData.chapterReward.Chunk(2))
        {
            // Inserting at the front makes received[0] the item just built, and the list is shown
            // in reverse table order.
            received.Insert(0, new ItemDTO(pair[0], pair[1], BehaviorTypeConstVal.OPT_EVILLEVEL_CHAPTERREWARD));
            Inventory.AddItem(received[0]);
        }

        Events.Broadcast(MsgIds.ChallengeChapterReward);
        CommonGetItemUI.Show(received);
        TouchClose();
    }

    private void UpdateBtnStr()
    {
        m_ReceiveBtnTxt.Tip = ClaimState switch
        {
            EvilOriginMgr.RewardClaimable => TipClaim,
            EvilOriginMgr.RewardClaimed => TipClaimed,
            _ => TipLocked,
        };
        m_BtnTry.Interactable = ClaimState == EvilOriginMgr.RewardClaimable;
        // The hint on how to earn the reward is shown only while it is neither claimable nor
        // claimed.
        m_ItemTips.Node.Active = ClaimState is not (EvilOriginMgr.RewardClaimable or EvilOriginMgr.RewardClaimed);
    }
}
