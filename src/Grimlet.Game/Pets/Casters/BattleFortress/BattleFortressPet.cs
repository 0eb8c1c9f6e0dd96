namespace Grimlet.Game;

/// <summary>A walking castle of missiles and gatlings.</summary>
public sealed class BattleFortressPet : RoamingPet
{
    public override string ItemName => GameConstVal.WBattleFortress;

    public override WeaponBulletId BulletId => WeaponBulletId.BattleFortress;
}

/// <summary>The fortress appears beside the hero.</summary>
public sealed class BattleFortressFlashState : PetFlashToFollowState;

/// <summary>The fortress follows the hero.</summary>
public sealed class BattleFortressPursueState : CasterPursueState;

/// <summary>Never entered: it finds monsters for the skills.</summary>
public sealed class BattleFortressLockState : PetLockMonsterState;

/// <summary>The missiles come before the gatlings.</summary>
public sealed class BattleFortressAtkState() : CasterAtkState(TriggerSkillType.First, TriggerSkillType.Second);
