namespace Grimlet.Game;

/// <summary>The rifle of a guard who holds a post like a turret, and lowers it when there is nothing to shoot at.</summary>
public sealed class S_RoleTurretGun() : TurretGun(GameConstVal.WS_Soldier01, WeaponBulletId.S_RoleTurretGun)
{
    protected override void OnDisable()
    {
        base.OnDisable();
        m_FireTurret.PlayTurretAnim(GameConstVal.Idle);
    }
}
