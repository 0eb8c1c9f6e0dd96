/*
 * Starts a run to the hero with ErrandBehavior's OnReach as the handler, so arrival ends the
 * errand and notifies its caller.
 */
namespace Grimlet.Game;

/// <summary>Runs up to the hero.</summary>
public sealed class CloseToMainRoleBehavior : ErrandBehavior
{
    public override FightNpcPlayer.NpcBehaviorType Type => FightNpcPlayer.NpcBehaviorType.CloseToRole;

    public override void StartBehavior()
    {
        base.StartBehavior();
        RunToHero(OnReach);
    }
}
