namespace Grimlet.Game;

/// <summary>The tracks of a support tank. Nobody mounts one, so it sets itself up.</summary>
public sealed class SkillTankCarrierWeapon : TankCarrierWeapon
{
    protected override void OnStart() => init(1);
}
