namespace Grimlet.Game;

/// <summary>An angel that fights with light.</summary>
public sealed class HolyAngelPet : RoamingPet
{
    public override string ItemName => GameConstVal.WHolyAngel;

    public override WeaponBulletId BulletId => WeaponBulletId.HolyAngel;
}

/// <summary>The angel appears beside the hero.</summary>
public sealed class HolyAngelFlashState : PetFlashToFollowState;

/// <summary>The angel follows the hero.</summary>
public sealed class HolyAngelPursueState : CasterPursueState;

/// <summary>Never entered: it finds monsters for the skills.</summary>
public sealed class HolyAngelLockState : PetLockMonsterState;

/// <summary>The ring comes before the beams.</summary>
public sealed class HolyAngelAtkState() : CasterAtkState(TriggerSkillType.Second, TriggerSkillType.First);
