/*
 * Casts one participant of the supper as cook or onlooker, with Leads deciding between the two in
 * nearly every override.
 */
namespace Grimlet.Game;

/// <summary>In the first place, cooks; in any other, looks on and applauds.</summary>
public sealed class CookBhvr(NPCBhvrBase activity, NpcBehavior npc, int seat) : ActivityBhvr(activity, npc, seat)
{
    private const float ServeSeconds = 2f;
    private const float BowSeconds = 3f;

    public override bool IsPaid => !Leads;

    protected override string RestState => Leads ? NPCBhvrBase.Cooking : NPCBhvrBase.Idle;

    protected override int[] Lines() => Words.cookWords;

    protected override float? Gesture() => Leads ? null : Play(NPCBhvrBase.Applaud, ApplaudSeconds);

    /// <summary>
    /// The cook speaks at once and needs 2 + 3 = 5 seconds in all, which fits into the 6 that
    /// NPCBhvrCook allows for leaving.
    /// </summary>
    protected override IEnumerable<float> Close()
    {
        if (Leads)
            Say(Lines(), NPCBhvrBase.LineSeconds);
        yield return ServeSeconds;
        yield return Leads ? Play(NPCBhvrBase.Idle, BowSeconds) : CheerOrApplaud();
    }
}
