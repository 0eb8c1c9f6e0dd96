/*
 * Supplies the supper's timings, camp records and guest list to GroupActivity, which starts, runs
 * and pays the round, while CookBhvr plays each part.
 */
namespace Grimlet.Game;

/// <summary>Supper at the grill, which needs the cook and two who are hungry.</summary>
public sealed class NPCBhvrCook : GroupActivity
{
    /// <summary>The fire and smoke under the roast.</summary>
    [Tunable] public Node MCookEffect = null!;

    /// <summary>Turns the spit.</summary>
    [Tunable] public Animator MCookAnimator = null!;

    public override CampDropPoint DropPoint => CampDropPoint.Cook;

    protected override string DropsSetting => GeneralConfigConstVal.CAMP_FIRECOOKBEHAVIORHEARTFALL;

    protected override int Needed => 3;

    protected override float MainSeconds => 100f;

    protected override float EndingSeconds => 6f;

    protected override double LastStart => Camp.GetLastTriggerCookTime();

    public override bool CalcReward(bool toNext) => Camp.CalcCookReward(toNext);

    protected override void SaveStart() => Camp.SaveCookTime();

    /// <summary>
    /// Puts the cook first because the place in this order becomes the seat index, and because the
    /// cut to the number of seats takes from the end. The others follow in order of arrival.
    /// Without a cook who can join, the empty list falls short of Needed and TriggerAct returns
    /// false.
    /// </summary>
    protected override IEnumerable<NpcBehavior> Gather() =>
        m_NpcBehaviors.Find(npc => npc.IsTargetNpc(CampNpcBehaviorMgr.CookerName) && npc.CanJoinActivity(true)) is { } cook
            ? Eligible().Where(npc => npc != cook).Prepend(cook)
            : [];

    protected override void ShowRunning(bool running)
    {
        MCookEffect.Active = running;
        MCookAnimator.Enabled = running;
    }

    protected override ActivityBhvr CreateBehavior(NpcBehavior npc, int seat) => new CookBhvr(this, npc, seat);
}
