/*
 * Adds a trail of pooled fire bullets to the burning ticks of AiFireBuffA, each with a damage
 * scaled from m_Val.
 */
namespace Grimlet.Game;

/// <summary>Burning that sets the ground alight wherever the monster goes.</summary>
public sealed class AiFireBuffB : AiFireBuffA
{
    /// <summary>
    /// Starts a full interval ahead, so the first Update lays a fire at once.
    /// </summary>
    private float m_CurFireTime = WeaponFirecrossbowGunSkillCfg.GenerateFireBuffBFireBulletDt;

    protected override string? Flames => null;

    public override void Update(float dt)
    {
        m_CurFireTime += dt;
        if (m_CurFireTime >= WeaponFirecrossbowGunSkillCfg.GenerateFireBuffBFireBulletDt)
        {
            m_CurFireTime -= WeaponFirecrossbowGunSkillCfg.GenerateFireBuffBFireBulletDt;
            var fire = Global.gApp.gGameCtrl.BulletCache.GetBullet(BulletConfig.Bullet_FireCrossbow_s_vestigital);
            fire.SetBulletId(WeaponBulletId.weapon_firecrossbow_s);
            fire.Init(m_Val * WeaponFirecrossbowGunSkillCfg.FireBuffBFireBulletDamageParam, m_Monster.Node, 0f, 0f, 0f);
        }

        // Runs last because its damage tick or expiry can end this effect.
        base.Update(dt);
    }
}
