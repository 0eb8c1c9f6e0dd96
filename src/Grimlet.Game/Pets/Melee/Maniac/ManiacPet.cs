namespace Grimlet.Game;

/// <summary>The maniac, a logging machine with saws for hands.</summary>
public sealed class ManiacPet : RoamingPet
{
    public override string ItemName => GameConstVal.WManiac;

    public override WeaponBulletId BulletId => WeaponBulletId.Maniac;
}

/// <summary>The maniac appears beside the hero.</summary>
public sealed class ManiacFlashState : PetFlashToFollowState;
