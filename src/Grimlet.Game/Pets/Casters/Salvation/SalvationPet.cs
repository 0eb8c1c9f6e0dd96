namespace Grimlet.Game;

/// <summary>A winged knight, the hero's bodyguard.</summary>
public sealed class SalvationPet : RoamingPet
{
    public override string ItemName => GameConstVal.WWingsOfSalvation;

    public override WeaponBulletId BulletId => WeaponBulletId.WingsOfSalvation;
}

/// <summary>The knight appears beside the hero.</summary>
public sealed class SalvationFlashState : PetFlashToFollowState;

/// <summary>The knight follows the hero.</summary>
public sealed class SalvationPursueState : CasterPursueState;

/// <summary>Never entered: it finds monsters for the skills.</summary>
public sealed class SalvationLockState : PetLockMonsterState;

/// <summary>The guard flight comes first, then the blink strikes, then the crescent.</summary>
public sealed class SalvationAtkState() : CasterAtkState(TriggerSkillType.Third, TriggerSkillType.First, TriggerSkillType.Second);
