/*
 * Init places the fire and sets its life, and each touch then adds a burning whose ticks are a
 * share of m_Damage.
 */
namespace Grimlet.Game;

/// <summary>The flame gun's lingering fire, which deals nothing itself but lights whoever steps in.</summary>
public sealed class FireGunBullet_Vestigtal : AreaBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        base.Init(damage, firePoint, dtAngleZ, offset, atkRange);
        m_BulletEffect?.Position = Node.Position;
        // Set after base.Init, so anything the base call reads from m_LiveTime is still the
        // earlier value.
        m_LiveTime = WeaponFireGunSkillCfg.NewFireLiveTime;
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        double tickDamage = m_Damage * WeaponFireGunSkillCfg.NewFireAtkParam;
        monster.AddBuff(AiBuffType.FireBuff, WeaponFireGunSkillCfg.BuffTime, tickDamage, WeaponFireGunSkillCfg.NewFireAtkDtTime);
    }
}
