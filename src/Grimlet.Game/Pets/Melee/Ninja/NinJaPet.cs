namespace Grimlet.Game;

/// <summary>The ninja, with a blade and a belt of boomerangs.</summary>
public sealed class NinJaPet : RoamingPet
{
    public override string ItemName => GameConstVal.WNinja;
}

/// <summary>The ninja appears beside the hero.</summary>
public sealed class NinJaFlashState : PetFlashToFollowState;

/// <summary>The ninja follows the hero.</summary>
public sealed class NinJaPursueState : MeleePursueState;

/// <summary>Slash, dash and ring in turn.</summary>
public sealed class NinJaAtkState : RotatingAtkState;
