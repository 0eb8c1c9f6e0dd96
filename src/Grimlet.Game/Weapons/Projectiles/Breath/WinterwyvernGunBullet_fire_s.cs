/*
 * Init poses the area and shows its effect, and OnMonster then sends each grounded monster to
 * Freeze or Burn by m_HaseWpnSkillBuff. Both add their buff before the hit and take their duration
 * from DizzTime, so changing that constant alters both.
 */
namespace Grimlet.Game;

/// <summary>The wyvern's great breath along the ground: it freezes when the gun marked it, and burns otherwise.</summary>
public sealed class WinterwyvernGunBullet_fire_s : AreaBullet
{
    public WinterwyvernGunBullet_fire_s() => m_BulletId = WeaponBulletId.Office_bonfire;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        InitBulletPose(damage, firePoint, dtAngleZ, offset);
        InitBulletEffect(firePoint, false);
    }

    protected override void OnMonster(Monster monster)
    {
        // Flying monsters are passed over entirely: no damage, buff or effect.
        if (IsFlying(monster))
            return;

        if (m_HaseWpnSkillBuff)
            Freeze(monster);
        else
            Burn(monster);
    }

    private void Freeze(Monster monster)
    {
        monster.AddBuff(AiBuffType.FrozenA, WeaponWinterwyvernGunSkillCfg.DizzTime, -1);
        monster.OnHit_Vec(GetDamage(monster), Node);
        AddHittedEnemyEffect(monster);
    }

    private void Burn(Monster monster)
    {
        // The tick is a share of m_Damage, separate from the GetDamage value of the direct hit
        // below.
        double tickDamage = m_Damage * WinterFireBuff.DamageShare;
        monster.AddBuff(AiBuffType.WinterFireBuff, WeaponWinterwyvernGunSkillCfg.DizzTime, tickDamage, WinterFireBuff.TickTime);
        monster.OnHit_Pos(GetDamage(monster), Node);
        // With an empty effect name the burning hit still counts but no effect is fetched.
        if (monster.CheckCanAddHittedEffect() && HittedEffectName.Length > 0)
            Attach(GetHittedEnemyEffect(), monster.Node);
    }
}
