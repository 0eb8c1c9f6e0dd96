/*
 * Turns the figure to the hero on each update and keeps its body static meanwhile.
 */
namespace Grimlet.Game;

/// <summary>Stands fast and waves to the hero.</summary>
public sealed class FightTrappedBehavior : FightNpcBaseBehavior
{
    public override FightNpcPlayer.NpcBehaviorType Type => FightNpcPlayer.NpcBehaviorType.Trapped;

    public override void StartBehavior()
    {
        m_FightNpcPlayer.PlayAnim(GameConstVal.Greet);
        m_FightNpcPlayer.SetCollisionType(BodyType.Static);
    }

    public override void EndBehavior()
    {
        base.EndBehavior();
        // A static body does not move by velocity, so a run that may follow needs a dynamic one.
        m_FightNpcPlayer.SetCollisionType(BodyType.Dynamic);
    }

    protected override void OnUpdate() => Node.Angle = Aiming.AngleOf(ToHero);
}
