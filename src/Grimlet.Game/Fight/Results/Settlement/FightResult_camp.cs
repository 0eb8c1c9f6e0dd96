/*
 * Fills in the plain and the multiplied gold, and leaves buttons, video and settling to
 * SettlementPanel.
 */
namespace Grimlet.Game;

/// <summary>A plainer settlement with a fixed multiplier and no offers.</summary>
public sealed class FightResult_camp : SettlementPanel
{
    [Bind] private Text m_CmNum = null!, m_CmNum3 = null!, m_CmNum4 = null!;

    protected override int Multiplier => FightResultManager.MULT_PARAM;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_CmNum.Value = UiTools.FormateMoney(Results.AwardGold);
        m_CmNum3.Value = m_CmNum4.Value = UiTools.FormateMoney(Results.AwardGold * Multiplier);
    }

    /// <summary>
    /// A spent coupon stands in for a video, so it moves the quests for watched ads on by one.
    /// </summary>
    protected override void OnCouponUsed() => Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.WATCH_AD, 1);
}
