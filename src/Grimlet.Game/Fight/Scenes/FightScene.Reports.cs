/*
 * Records a fight as it is left: play counts, the stage log and analytics events. OnDestroy calls
 * CountPlay, SendStageReport and TrackMilestones in that order, while the wave, prop and task
 * managers still exist. They read the outcome from the shared Result, so they must run before
 * ResetResult, which puts the state back to FAIL and would make a won fight look lost.
 */
namespace Grimlet.Game;

// What is recorded and reported when a fight is left.
public partial class FightScene
{
    private const int MilestoneEvery = 5;
    private const int FirstWeekDays = 6;

    private static bool IsWon => Result.GetFightState() == (int)FightResultManager.FightState.SUCCESS;

    private void CountPlay()
    {
        Managers.GetWpnGiftBagMgr().FightResult = Result.GetFightState();
        if (m_PassMode == 0)
            Passes.PassTimesChange(m_PassData.id);
        else
            Passes.HardPassChange(m_PassData.id, IsWon);

        if (m_PassData.id / PassMgr.LineSize == PassTypeConstVal.Normal)
            MessageHandlerFactory.GetInstance().Request(MessageTypeConstVal.UpdateLeaderboardScore);
    }

    private void SendStageReport()
    {
        var damage = m_WaveMgr.GetFightDamageDetails();
        double sum = damage.Values.Sum();
        // Turns damage into fractions of the total: 30 and 10 become 0.75 and 0.25. With a total
        // of zero the raw values are kept, as dividing by it would give NaN.
        var shares = damage.ToDictionary(entry => SaveKey.Of(entry.Key), entry => sum == 0 ? entry.Value : entry.Value / sum);
        // A rescue call is added with UseTimes 1 and so passes this filter; a drawn offer passes
        // only once it has been used.
        var bought = m_SkillShopUseInfos.Where(offer => offer.UseTimes >= 1)
            .Select(offer => new ShopGamingSkill { SkillName = offer.SkillName, Index = offer.Index, Cost = offer.Cost });
        var outcome = new StageOutcome(
            Result.GetFightState(), Result.GetRetryType(), Result.GetCoin(), Result.GetRewardType(), Result.GetChallengeStep(),
            m_PropMgr.GetGainPropInfo());

        ReportLogUtil.instance.SendStageLog(
            m_PassData.id, (int)m_CurTime, CurProgress, (int)m_MainPlayerComp.GetPlayerData().GetHitHp(), (int)m_ModeEnum,
            shares, bought, Weapons.GetInlaidGemList(Weapons.GetCurMainWeapon()), outcome);
    }

    private void TrackMilestones()
    {
        int serial = m_PassData.id % PassMgr.LineSize;
        if (serial == 1 && Misc.FirstMain == 0)
            ORBISAnalyticsManager.trackEvent("af_vj_new_guide");
        if (!IsWon)
            return;

        ORBISAnalyticsManager.trackEvent("af_vj_level_achieve");
        // A win at serial 10 goes on and sends af_vj_lv10, as 10 % 5 is 0; serial 7 stops here.
        if (serial % MilestoneEvery != 0)
            return;

        ORBISAnalyticsManager.trackEvent($"af_vj_lv{serial}");
        if (Misc.GetCreateDays() == 1)
            ORBISAnalyticsManager.trackEvent($"af_vj_1day_stage_{serial}");
        if (Misc.GetCreateDays() <= FirstWeekDays)
            ORBISAnalyticsManager.trackEvent($"af_vj_7day_stage_{serial}");
    }
}
