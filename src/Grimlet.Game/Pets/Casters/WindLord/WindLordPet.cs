namespace Grimlet.Game;

/// <summary>A wind spirit that speeds the hero on.</summary>
public sealed class WindLordPet : RoamingPet
{
    public override string ItemName => GameConstVal.WWindLord;

    public override WeaponBulletId BulletId => WeaponBulletId.WindLord;
}

/// <summary>The wind lord appears beside the hero.</summary>
public sealed class WindLordFlashState : PetFlashToFollowState;

/// <summary>The wind lord follows the hero.</summary>
public sealed class WindLordPursueState : SpiritPursueState;

/// <summary>Never entered: it finds monsters for the skills.</summary>
public sealed class WindLordLockState : PetLockMonsterState;

/// <summary>The whirlwind comes before the tornado.</summary>
public sealed class WindLordAtkState() : CasterAtkState(TriggerSkillType.Third, TriggerSkillType.Second);
