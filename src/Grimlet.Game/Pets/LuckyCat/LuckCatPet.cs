namespace Grimlet.Game;

/// <summary>The lucky cat, which hurts nobody and brings gold.</summary>
public sealed class LuckCatPet : RoamingPet
{
    public override string ItemName => GameConstVal.WLuckyCat;
}

/// <summary>The cat appears beside the hero.</summary>
public sealed class LuckCatFlashState : PetFlashToFollowState;

/// <summary>The cat's lock state, which it never enters.</summary>
public sealed class LuckCatLockState : PetLockMonsterState;
