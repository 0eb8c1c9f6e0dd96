/*
 * Runs the dance as a round of GroupActivity, which decides when it is due and pays the dancers,
 * and adds the music and a DanceBhvr for each of them.
 */
namespace Grimlet.Game;

/// <summary>Dancing round the bonfire at night.</summary>
public sealed class NPCBhvrDance : GroupActivity
{
    /// <summary>Shown while they dance.</summary>
    [Tunable] private Node m_Music = null!;

    public override CampDropPoint DropPoint => CampDropPoint.Dance;

    protected override string DropsSetting => GeneralConfigConstVal.CAMP_DANCEBEHAVIORHEARTFALL;

    protected override float MainSeconds => 50f;

    protected override float EndingSeconds => 4.2f;

    /// <summary>
    /// The script still counts as running during this wait, so NPCBhvrCtroller finds the bonfire in
    /// use and starts neither stories nor warming there.
    /// </summary>
    protected override float CoolDownSeconds => BonfireCoolDown;

    protected override double LastStart => Camp.GetLastDanceTime();

    public override bool CalcReward(bool toNext) => Camp.CalcDanceReward(toNext);

    protected override void SaveStart() => Camp.SaveDanceTime();

    protected override void ShowRunning(bool running) => m_Music.Active = running;

    protected override ActivityBhvr CreateBehavior(NpcBehavior npc, int seat) => new DanceBhvr(this, npc, seat);
}

/// <summary>Waits in the ring until it is whole, then dances.</summary>
public sealed class DanceBhvr(NPCBhvrBase activity, NpcBehavior npc, int seat) : ActivityBhvr(activity, npc, seat)
{
    /// <summary>
    /// Perform calls this once, after the last participant has reached the ring, so those who came
    /// early do not start alone.
    /// </summary>
    public override void AllInPlace() => Play(NPCBhvrBase.Dance);

    protected override int[] Lines() => Words.autoWords;

    protected override IEnumerable<float> Close()
    {
        yield return CheerOrApplaud();
    }
}
