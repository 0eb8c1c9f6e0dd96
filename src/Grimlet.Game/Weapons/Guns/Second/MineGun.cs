namespace Grimlet.Game;

/// <summary>Lays mines, whose damage follows the pass rather than the hero's main gun.</summary>
public sealed class MineGun : SecondGun
{
    protected override string WeaponName => GameConstVal.WWeapon_Mine;

    protected override double CalcDamage() =>
        Global.gApp.CurScene.GetGunPassDataItem().weapon_mine[0] * LevelFactor(Weapons.GetWeaponLevel(WeaponName));
}
