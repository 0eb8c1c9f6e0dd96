namespace Grimlet.Game;

/// <summary>A dog with twin barrels on its back.</summary>
public sealed class DogPet : GunPet
{
    public override string ItemName => GameConstVal.WDog;
}

/// <summary>The dog appears beside the hero.</summary>
public sealed class DogFlashState : PetFlashToFollowState;

/// <summary>The dog follows the hero.</summary>
public sealed class DogPursueState : TurretPetPursueState;

/// <summary>The dog picks a target.</summary>
public sealed class DogLockState : GunPetLockState;

/// <summary>The dog attacks.</summary>
public sealed class DogAtkState : GunPetAtkState;

/// <summary>The dog's one skill.</summary>
public sealed class DogSkillAct : TurretPetAct;
