namespace Grimlet.Game;

/// <summary>Waits to be freed, doing nothing.</summary>
public sealed class FightRescuingBehavior : FightNpcBaseBehavior
{
    public override FightNpcPlayer.NpcBehaviorType Type => FightNpcPlayer.NpcBehaviorType.Rescuing;
}
