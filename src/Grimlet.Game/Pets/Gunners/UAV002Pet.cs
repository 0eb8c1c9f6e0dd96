namespace Grimlet.Game;

/// <summary>A drone with an electric beam.</summary>
public sealed class UAV002Pet : DronePet
{
    public override string ItemName => GameConstVal.WUAV002;
}

/// <summary>The electric drone appears beside the hero.</summary>
public sealed class UAV002FlashState : PetFlashToFollowState;

/// <summary>The electric drone follows the hero.</summary>
public sealed class UAV002PursueState : PetPursueState;

/// <summary>The electric drone picks a target.</summary>
public sealed class UAV002LockState : GunPetLockState;

/// <summary>The electric drone attacks.</summary>
public sealed class UAV002AtkState : GunPetAtkState;

/// <summary>The electric drone's one skill.</summary>
public sealed class UAV002SkillAct : DronePetAct;
