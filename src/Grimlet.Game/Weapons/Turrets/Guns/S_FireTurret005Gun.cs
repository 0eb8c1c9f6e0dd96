namespace Grimlet.Game;

/// <summary>A turret's jet of flame, which dies down when the gun is switched off.</summary>
public sealed class S_FireTurret005Gun() : TurretGun(GameConstVal.WSFireTurret005, WeaponBulletId.S_Turret005)
{
    /// <summary>Shown where a jet was.</summary>
    [Tunable] private Template? m_StopEffect;

    protected override void Fire()
    {
        PlayFireClip();
        InstanceFireBulletEffect();
        InstanceNormalBullet();
    }

    protected override void OnEnable() => FreshOffsetTime(true);

    protected override void OnDisable()
    {
        // A gun that goes with its turret is still enabled, and leaves nothing.
        if (!Enabled)
            m_FireBullets.ForEach(DieDown);
        base.OnDisable();
    }

    private void DieDown(Node jet)
    {
        if (!jet.IsAlive() || m_StopEffect?.Instantiate(Muzzle) is not { } smoke)
            return;

        smoke.Position = jet.Position;
        smoke.LocalRotation = jet.LocalRotation;
    }
}
