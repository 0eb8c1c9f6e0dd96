namespace Grimlet.Game;

/// <summary>The maniac follows the hero, and changes between running and standing sooner than the others.</summary>
public sealed class ManiacPursueState : MeleePursueState
{
    protected override float? GaitInterval => 0.1f;
}
