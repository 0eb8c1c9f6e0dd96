/*
 * Fits sitting by the fire into the round of GroupActivity, with its own rule for when it is due
 * and a WarmBhvr for each seat.
 */
namespace Grimlet.Game;

/// <summary>Sitting round the bonfire, once by day and once by night.</summary>
public sealed class NPCBhvrWarm : GroupActivity
{
    public override CampDropPoint DropPoint => CampDropPoint.Warm;

    protected override string DropsSetting => GeneralConfigConstVal.CAMP_FIREWARMBEHAVIORHEARTFALL;

    protected override float MainSeconds => 120f;

    protected override float EndingSeconds => 3.7f;

    protected override float CoolDownSeconds => BonfireCoolDown;

    protected override double LastStart => Camp.GetLastWarmTime();

    /// <summary>
    /// A last start in the other part of the day makes it due without further rest: warmed by day,
    /// it may begin again once night has come. If both fall in the same part, the time passed
    /// decides, and a LastStart of 0 counts as rested.
    /// </summary>
    protected override bool IsDue => Camp.GetToNextTimeTime() >= ToEndMinTime
        && (Camp.GetCurDayTime() != Camp.GetCurDayTimeByTime(LastStart) || HasRested(LastStart, CampNpcBehaviorMgr.DayChangeSkyTime));

    public override bool CalcReward(bool toNext) => Camp.CalcWarmReward(toNext);

    protected override void SaveStart() => Camp.SaveWarmTime();

    protected override ActivityBhvr CreateBehavior(NpcBehavior npc, int seat) => new WarmBhvr(this, npc, seat);
}

/// <summary>Sits and holds its hands to the fire.</summary>
public sealed class WarmBhvr(NPCBhvrBase activity, NpcBehavior npc, int seat) : ActivityBhvr(activity, npc, seat)
{
    protected override bool Sits => true;

    protected override int[] Lines() => Words.warmWords;

    protected override float? Gesture() => Play(NPCBhvrBase.Sit_Warm, WarmSeconds);
}
