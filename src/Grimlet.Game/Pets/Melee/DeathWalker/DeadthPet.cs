namespace Grimlet.Game;

/// <summary>The death walker, which reaps with a scythe.</summary>
public sealed class DeadthPet : RoamingPet
{
    public override string ItemName => GameConstVal.WDeadthWalker;
}

/// <summary>The death walker appears beside the hero.</summary>
public sealed class DeadthFlashState : PetFlashToFollowState;

/// <summary>The death walker follows the hero.</summary>
public sealed class DeadthPursueState : MeleePursueState;

/// <summary>Sweep and whirl in turn.</summary>
public sealed class DeadthAtkState : RotatingAtkState;
