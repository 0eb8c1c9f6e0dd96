/*
 * Runs the film as a round of GroupActivity whose length depends on the hour, and places each
 * viewer through MovieBhvr.
 */
namespace Grimlet.Game;

/// <summary>The film, watched until shortly before dawn.</summary>
public sealed class NPCBhvrWatchMovie : GroupActivity
{
    private const float EndsBeforeDawn = 120f;

    public override CampDropPoint DropPoint => CampDropPoint.Movie;

    protected override string DropsSetting => GeneralConfigConstVal.CAMP_MOVIEBEHAVIORHEARTFALL;

    /// <summary>
    /// Read when everyone is in place: with 400 seconds to light, the film runs for 280. A start
    /// needs only 150, so if gathering uses up 30 of them, nothing is left and the round goes
    /// straight to its ending.
    /// </summary>
    protected override float MainSeconds => (float)Camp.GetToLightTime() - EndsBeforeDawn;

    protected override float EndingSeconds => 3.5f;

    protected override double LastStart => Camp.GetLastTriggerMovieTime();

    public override bool CalcReward(bool toNext) => Camp.CalcMovieReward(toNext);

    protected override void SaveStart() => Camp.SaveMovieTime();

    protected override ActivityBhvr CreateBehavior(NpcBehavior npc, int seat) => new MovieBhvr(this, npc, seat);
}

/// <summary>Sits in the front rows or stands at the back, and cheers at the good parts.</summary>
public sealed class MovieBhvr(NPCBhvrBase activity, NpcBehavior npc, int seat) : ActivityBhvr(activity, npc, seat)
{
    private const int Cushions = 8;

    /// <summary>
    /// Seats 0 to 7 sit and those from 8 on stand, so the cushions have to be the first eight
    /// children of the activity's node.
    /// </summary>
    protected override bool Sits => SeatIndex < Cushions;

    protected override Vector3 Facing => Seat.AxisY;

    protected override int[] Lines() => Words.movieWords;

    protected override float? Gesture() => CheerOrApplaud();
}
