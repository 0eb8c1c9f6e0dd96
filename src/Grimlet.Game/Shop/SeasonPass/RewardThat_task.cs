/*
 * Shows one milestone and lets the player claim it. Show must run first, because State and the
 * button handlers read the milestone it stores. State is worked out from the quest's current
 * progress on each read, and Show uses it to pick which button is visible. Claim pays whichever
 * tracks are ready, then broadcasts UIFresh.
 */
using static Grimlet.Game.QuestStateConstVal;

namespace Grimlet.Game;

/// <summary>One milestone on the season pass's track.</summary>
public sealed class RewardThat_task : Widget
{
    private const int TipNotReached = 5473;
    private const int TipAlreadyClaimed = 5474;
    private const string ReachedIcon = "UI/RewardThat/icon6";
    private const string UnreachedIcon = "UI/RewardThat/iconGray";

    [Bind] private Text m_Title = null!;
    [Bind] private Image m_ItemIcon = null!, m_mask = null!;
    [Bind("Reward")] private ItemShowNode[] m_Rewards = [];
    [Bind] private Node m_Received1 = null!, m_Received2 = null!, m_Received3 = null!, m_lock2 = null!, m_lock3 = null!;
    [Bind] private Button m_GetBtn = null!, m_CantGetBtn = null!, m_GetMoreBtn = null!, m_GotBtn = null!;

    private SeasonMilestone m_Step = null!;

    public enum Standing { Unreached, Claimable, WaitsForPaidTrack, Claimed, Other }

    /// <summary>
    /// The order of the arms matters: a claimable free reward wins even while the paid track is
    /// locked. A free reward taken with the paid one neither claimable nor received falls to Other,
    /// which shows no button.
    /// </summary>
    public Standing State => m_Step.Progress switch
    {
        { state: UNFINISH } => Standing.Unreached,
        { state: CAN_RECEIVE } => Standing.Claimable,
        { proState: CAN_RECEIVE } => PaidTrackOpen ? Standing.Claimable : Standing.WaitsForPaidTrack,
        { state: RECEIVED, proState: RECEIVED } => Standing.Claimed,
        _ => Standing.Other,
    };

    private static bool PaidTrackOpen => !Misc.CanBuySurvivalBadge();

    /// <param name="bubble">Describes a reward when it is tapped.</param>
    public void Show(SeasonMilestone step, ItemDetailBubble bubble)
    {
        // The step's Progress must not be null; OfThisSeason already drops those without it.
        m_Step = step;
        m_Title.Value = $"{step.Threshold}";
        m_lock2.Active = m_lock3.Active = !PaidTrackOpen;
        m_Received1.Active = step.Progress!.state == RECEIVED;
        m_Received2.Active = m_Received3.Active = step.Progress.proState == RECEIVED;
        // Cells pair up as free reward first, then the two paid ones; Zip stops at the shorter
        // list.
        foreach (var (cell, reward) in m_Rewards.Zip(step.Paid.Prepend(step.Free)))
        {
            cell.SetUiInfo(step.Progress.proState == RECEIVED ? reward : Inventory.WouldReceive(reward));
            bubble.Explain(cell);
        }

        double beyond = SeasonMilestone.Badges - step.Threshold;
        m_ItemIcon.SetSprite(beyond < 0 ? UnreachedIcon : ReachedIcon);
        // Progress towards the next milestone: threshold 100, next 150 and 120 badges give 20 / 50
        // = 0.4. With no next threshold the gap is null, so the bar is full once the badges exceed
        // this one.
        m_mask.Fill = beyond <= 0 ? 0f : step.NextThreshold - step.Threshold is > 0 and var gap ? (float)(beyond / gap) : 1f;

        m_CantGetBtn.Node.Active = State == Standing.Unreached;
        m_GetBtn.Node.Active = State == Standing.Claimable;
        m_GetMoreBtn.Node.Active = State == Standing.WaitsForPaidTrack;
        m_GotBtn.Node.Active = State == Standing.Claimed;
    }

    protected override void OnCreate()
    {
        m_GetBtn.OnClick(Claim);
        m_GetMoreBtn.OnClick(() => Panels.OpenPanel(Wndid.RewardThat2));
        m_CantGetBtn.OnClick(() => FloatingTip.Show(TipNotReached));
        m_GotBtn.OnClick(() => FloatingTip.Show(TipAlreadyClaimed));
    }

    private void Claim()
    {
        if (m_Step.Progress is { state: CAN_RECEIVE })
            ReceiveNormal();
        // Tested separately, not as an else, so one tap can pay both tracks, or the paid one alone
        // when the free reward was taken earlier.
        if (PaidTrackOpen && m_Step.Progress is { proState: CAN_RECEIVE })
            ReceivePro();
        Events.Broadcast(MsgIds.UIFresh);
    }

    private void Grant(List<ItemDTO> rewards) => Arrivals.Grant(rewards, m_GetBtn.Node.Position);

    private void ReceiveNormal()
    {
        Misc.ReceiveSurvivalBadgeQuest(m_Step.Quest.quest_id);
        Grant([m_Step.Free]);
    }

    private void ReceivePro()
    {
        Misc.ReceiveSurvivalBadgeQuestPro(m_Step.Quest.quest_id);
        Grant(m_Step.Paid);
    }
}
