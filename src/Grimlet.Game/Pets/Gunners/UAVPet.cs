namespace Grimlet.Game;

/// <summary>A drone with a light gun.</summary>
public sealed class UAVPet : DronePet
{
    public override string ItemName => GameConstVal.WUAV;
}

/// <summary>The drone appears beside the hero.</summary>
public sealed class UAVFlashState : PetFlashToFollowState;

/// <summary>The drone follows the hero.</summary>
public sealed class UAVPursueState : PetPursueState;

/// <summary>The drone picks a target.</summary>
public sealed class UAVLockState : GunPetLockState;

/// <summary>The drone attacks.</summary>
public sealed class UAVAtkState : GunPetAtkState;

/// <summary>The drone's one skill.</summary>
public sealed class UAVSkillAct : DronePetAct;
