namespace Grimlet.Game;

/// <summary>The following of a gun pet that walks.</summary>
public abstract class TurretPetPursueState : PetPursueState
{
    protected override float? GaitInterval => 0.1f;
}
