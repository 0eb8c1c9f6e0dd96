namespace Grimlet.Game;

/// <summary>The escort that the tank skill calls in. Its gun finds its own targets.</summary>
public sealed class PlayerSkillTankPet : RoamingPet
{
    public override string ItemName => GameConstVal.WBattleFortress;
}

/// <summary>The tank appears beside the hero.</summary>
public sealed class PlayerSkillTankFlashState : PetFlashToFollowState;

/// <summary>The tank's lock state, which it never enters.</summary>
public sealed class PlayerSkillTankLockState : PetLockMonsterState;

/// <summary>The tank's attack state, which it never enters.</summary>
public sealed class PlayerSkillTankAtkState : PetAtkState;
