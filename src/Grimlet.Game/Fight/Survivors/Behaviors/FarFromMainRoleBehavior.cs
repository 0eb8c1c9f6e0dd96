/*
 * Asks its escape route for a target on each update until it has one; OnReach then ends the
 * errand.
 */
namespace Grimlet.Game;

/// <summary>Runs out of sight.</summary>
public sealed class FarFromMainRoleBehavior : ErrandBehavior
{
    private readonly EscapeRoute m_Route = new();

    public override FightNpcPlayer.NpcBehaviorType Type => FightNpcPlayer.NpcBehaviorType.FarAwayRole;

    public override void StartBehavior()
    {
        base.StartBehavior();
        m_Route.Forget();
    }

    protected override void OnUpdate()
    {
        if (m_Route.HasTarget)
            return;

        m_Route.Follow(Node, FleeSpeed, OnReach);
        // Follow may leave the route without a target; the animation then waits for a later
        // update.
        if (m_Route.HasTarget)
            m_FightNpcPlayer.PlayAnim(GameConstVal.Run);
    }
}
