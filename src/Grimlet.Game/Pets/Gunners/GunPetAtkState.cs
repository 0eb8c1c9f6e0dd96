namespace Grimlet.Game;

/// <summary>A gun pet has one skill, and looks for the next target as soon as this one falls.</summary>
public abstract class GunPetAtkState : RotatingAtkState
{
    protected override bool IsTargetLost => !HasLiveTarget;
}
