/*
 * Sends the nearest eligible survivor down the slide in a single ActorScript, without the phases
 * of GroupActivity. TriggerAct picks the survivor and joins Legs, the moves from point to point,
 * with Finish, which covers rising, cheering and payment. OnUpdate steps that script, and the
 * slide counts as in use until its last wait is over. The node needs at least six children in a
 * fixed order, since they are read by index.
 */
namespace Grimlet.Game;

/// <summary>
/// One survivor's turn on the slide. Its points are the foot of the steps, their top, the deck, the edge, the end and the pose there.
/// </summary>
public sealed class NPCBhvrPlaySlider : NPCBhvrBase
{
    private const float WalkSpeed = 1.5f;
    /// <summary>
    /// Keeps the duration by which Move divides above zero when the survivor already stands at the
    /// foot.
    /// </summary>
    private const float ShortestWalk = 0.1f;
    private const float ClimbSeconds = 2f;
    private const float CrossSeconds = 0.5f;
    private const float SitSeconds = 3.4f;
    private const float SlideSeconds = 0.7f;
    private const float RiseSeconds = 3.5f;
    private const float CheerSeconds = 3.34f;
    private const float CoolDownSeconds = 1f;

    /// <summary>The share of the climb after which the climber straightens up.</summary>
    private const float StraightenFrom = 0.8f;

    private readonly ActorScript m_Script = new();

    public override CampDropPoint DropPoint => CampDropPoint.Slider;

    protected override string DropsSetting => GeneralConfigConstVal.CAMP_SLIDEBEHAVIORHEARTFALL;

    public override bool IsActInProgress() => m_Script.IsRunning;

    public override bool CalcReward(bool toNext) => Camp.CalcSlideRward(toNext);

    public override bool TriggerAct()
    {
        if (IsActInProgress() || !HasRested(Camp.GetLastTriggerSliderTime(), CampNpcBehaviorMgr.SliderDt))
            return false;
        if (Eligible().MinBy(npc => Vector3.Distance(npc.Node.Position, Seats[0].Position)) is not { } nearest)
            return false;

        // Saved at the start of the turn, so the rest of SliderDt counts from here and not from
        // the payment.
        Camp.SaveSliderTime();
        ShowEye(true);
        // SelectMany asks Legs for the next leg only when the last one is done, so each turn and
        // animation begins together with its own move.
        m_Script.Start(Legs(nearest).SelectMany(leg => leg).Concat(Finish(nearest)));
        return true;
    }

    protected override void OnUpdate() => m_Script.Update(Time.Delta);

    private IEnumerable<IEnumerable<float>> Legs(NpcBehavior npc)
    {
        var way = Seats[0].Position - npc.Node.Position;
        npc.SetNpcLock(true);
        npc.PlayAnim(Walk, false);
        npc.Face(way);
        yield return ActorScript.Move(npc.Node, Seats[0].Position, MathF.Max(way.Length() / WalkSpeed, ShortestWalk));
        // When done is 0.9, the turn from the rotation of the steps to that of the deck is half
        // made: (0.9 - 0.8) / 0.2 = 0.5.
        yield return ActorScript.Move(npc.Node, Seats[1].Position, ClimbSeconds, done =>
            npc.Node.Rotation = Quaternion.Slerp(Seats[1].Rotation, Seats[2].Rotation, Maths.InverseLerp(StraightenFrom, 1f, done)));
        yield return Leg(npc, Seats[2], Walk, CrossSeconds);
        yield return Leg(npc, Seats[3], Sit, SitSeconds);
        yield return Leg(npc, Seats[4], Sit_Idle, SlideSeconds);
    }

    private static IEnumerable<float> Leg(NpcBehavior npc, Node to, string state, float seconds)
    {
        npc.Node.Rotation = to.Rotation;
        npc.PlayAnim(state, false);
        return ActorScript.Move(npc.Node, to.Position, seconds);
    }

    private IEnumerable<float> Finish(NpcBehavior npc)
    {
        npc.Node.Rotation = Seats[5].Rotation;
        // Sitting down, played backwards from its end, serves as getting up; the speed has to be 1
        // again before the cheer.
        npc.SetSpeed(-1f);
        npc.PlayAnimFromEnd(Sit, true);
        yield return RiseSeconds;

        npc.SetSpeed(1f);
        npc.PlayAnim(Cheer, false);
        AddTips(npc, npc.GetCampNpcItem().sliderWords, LineSeconds, useSitNode: false);
        yield return CheerSeconds;

        npc.SetNpcLock(false);
        PayOut([npc]);
        yield return CoolDownSeconds;
    }
}
