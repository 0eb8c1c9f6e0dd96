/*
 * A touched monster is struck first, then given its buffs, then shown in flames; no step here
 * recycles the bolt.
 */
namespace Grimlet.Game;

/// <summary>A piercing bolt that slows by <c>Param1</c> and lights the kind of burning that <c>Param2</c> names.</summary>
public sealed class FireCrossBowBullet : StraightBullet
{
    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Vec(GetDamage(monster), Node);
        AddBuff(monster);
        AttachFlameEffect(monster);
    }

    private void AddBuff(Monster monster)
    {
        // Any other Param2 skips the slow as well as the burning, so Param1 has no effect on its
        // own.
        if (Param2 is not (WeaponFirecrossbowGunSkillCfg.NormalFireBuff or WeaponFirecrossbowGunSkillCfg.FireFireBuff))
            return;

        monster.AddBuff(AiBuffType.MoveSpeed, WeaponFirecrossbowGunSkillCfg.DeCreaseSpeedTime, Param1);
        // The burning scales m_Damage itself, not the GetDamage result that the hit used.
        monster.AddBuff(
            Param2 is WeaponFirecrossbowGunSkillCfg.FireFireBuff ? AiBuffType.FireBuffB : AiBuffType.FireBuff,
            WeaponFirecrossbowGunSkillCfg.FireBuffTime,
            WeaponFirecrossbowGunSkillCfg.FireBuffDamageParam * m_Damage,
            WeaponFirecrossbowGunSkillCfg.FireBuffDamageDtTime);
    }
}
