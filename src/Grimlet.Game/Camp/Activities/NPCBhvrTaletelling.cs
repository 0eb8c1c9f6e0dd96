/*
 * Sets up story time as a round of GroupActivity, with a TaletellingBhvr for the teller and for
 * each listener.
 */
namespace Grimlet.Game;

/// <summary>Stories at the bonfire at night.</summary>
public sealed class NPCBhvrTaletelling : GroupActivity
{
    public override CampDropPoint DropPoint => CampDropPoint.Taletelling;

    protected override string DropsSetting => GeneralConfigConstVal.CAMP_FIRESTORYBEHAVIORHEARTFALL;

    protected override int Needed => 3;

    /// <summary>
    /// With the 11 seconds of leave this takes 131 of the 150 that must remain before light, so 19
    /// are left for reaching the seats.
    /// </summary>
    protected override float MainSeconds => 120f;

    protected override float EndingSeconds => 11f;

    protected override float CoolDownSeconds => BonfireCoolDown;

    protected override double LastStart => Camp.GetLastTriggerTaleteleTime();

    public override bool CalcReward(bool toNext) => Camp.CalcTaletellingReward(toNext);

    protected override void SaveStart() => Camp.SaveTaleteTime();

    protected override ActivityBhvr CreateBehavior(NpcBehavior npc, int seat) => new TaletellingBhvr(this, npc, seat);
}
