namespace Grimlet.Game;

/// <summary>A storm spirit that throws lightning.</summary>
public sealed class ThunderLordPet : RoamingPet
{
    public override string ItemName => GameConstVal.WThunderLord;

    public override WeaponBulletId BulletId => WeaponBulletId.ThunderLord;
}

/// <summary>The thunder lord appears beside the hero.</summary>
public sealed class ThunderLordFlashState : PetFlashToFollowState;

/// <summary>The thunder lord follows the hero.</summary>
public sealed class ThunderLordPursueState : SpiritPursueState;

/// <summary>Never entered: it finds monsters for the skills.</summary>
public sealed class ThunderLordLockState : PetLockMonsterState;

/// <summary>The storm comes before the ball of lightning.</summary>
public sealed class ThunderLordAtkState() : CasterAtkState(TriggerSkillType.Third, TriggerSkillType.Second);
