namespace Grimlet.Game;

/// <summary>A close fighter first catches up with the hero, and only then looks for monsters.</summary>
public abstract class MeleePursueState : PetPursueState
{
    protected override float? GaitInterval => 0.2f;

    protected override bool ChecksOnlyAtRest => true;
}
