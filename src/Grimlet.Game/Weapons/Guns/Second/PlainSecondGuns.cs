namespace Grimlet.Game;

/// <summary>Lays electric mines.</summary>
public sealed class EleSubGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WWeaponElecMine;
}

/// <summary>Plants mushrooms that lure.</summary>
public sealed class CharmroomGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WWeapon_Charmroom;
}

/// <summary>Plants mushrooms of venom.</summary>
public sealed class MushroomGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WWeapon_Mushroom;
}

/// <summary>Throws hand grenades.</summary>
public sealed class HgrenadeGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WWeaponHgrenade;
}

/// <summary>Throws grenades that freeze solid.</summary>
public sealed class FrozengrenadeGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WWeaponFrozengrenade;
}

/// <summary>Throws ice grenades.</summary>
public sealed class IcegrenadeGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WWeaponIcegrenade;
}

/// <summary>Sets steel jaws.</summary>
public sealed class TrapGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WWeapon_Traps;
}

/// <summary>Throws bursts of heavy bombs.</summary>
public sealed class DestroyerGun : BurstGun
{
    protected override string WeaponName => GameConstVal.WWeaponDestroyer;
}

/// <summary>Throws bursts of returning blades.</summary>
public sealed class BoomerangGun : BurstGun
{
    protected override string WeaponName => GameConstVal.WBoomerangeGun;
}
