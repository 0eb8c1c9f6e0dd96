namespace Grimlet.Game;

/// <summary>The turret of the tank that the hero drives.</summary>
public sealed class CarRocketGun : VehicleTurretGun
{
    protected override double CalcDamage() => Global.gApp.CurScene.GetGunPassDataItem().Tank_turret[0];
}
