namespace Grimlet.Game;

/// <summary>A soldier's flamethrower.</summary>
public sealed class CampSoldierFireGun() : CampSoldierGun(GameConstVal.WS_Soldier03)
{
    /// <summary>What a flame dies away in.</summary>
    [Tunable] private Template? m_StopEffect;

    protected override void FireVolley()
    {
        InstanceFireBulletEffect();
        InstanceNormalBullet();
    }

    protected override void OnEnable() => FreshOffsetTime(true);

    protected override void OnDisable()
    {
        if (Node.IsAlive() && Node.ActiveInTree)
            m_FireBullets.ForEach(flame => m_StopEffect?.Instantiate(Muzzle).LocalRotation = flame.LocalRotation);
        base.OnDisable();
    }
}
