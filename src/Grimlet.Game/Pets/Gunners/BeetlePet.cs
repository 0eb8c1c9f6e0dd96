namespace Grimlet.Game;

/// <summary>A beetle with a cannon on its shell.</summary>
public sealed class BeetlePet : GunPet
{
    public override string ItemName => GameConstVal.WBeetle;
}

/// <summary>The beetle appears beside the hero.</summary>
public sealed class BeetleFlashState : PetFlashToFollowState;

/// <summary>The beetle follows the hero.</summary>
public sealed class BeetlePursueState : TurretPetPursueState;

/// <summary>The beetle picks a target.</summary>
public sealed class BeetleLockState : GunPetLockState;

/// <summary>The beetle attacks.</summary>
public sealed class BeetleAtkState : GunPetAtkState;

/// <summary>The beetle's one skill.</summary>
public sealed class BeetleSkillAct : TurretPetAct;
