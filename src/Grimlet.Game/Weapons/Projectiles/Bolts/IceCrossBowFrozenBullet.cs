/*
 * Only the buff step of the inherited hit is replaced, so sound, damage and hit effect stay those
 * of IceCrossBowBullet.
 */
namespace Grimlet.Game;

/// <summary>An ice bolt that freezes, in the way that <c>Param1</c> names.</summary>
public sealed class IceCrossBowFrozenBullet : IceCrossBowBullet
{
    protected override void AddBuff(Monster monster)
    {
        const float time = WeaponIcecrossGunSkillCfg.FrozenTime;
        // A Param1 equal to neither constant adds no buff, not even the base slow.
        if (Param1 is WeaponIcecrossGunSkillCfg.NormalFrozenBuff)
            monster.AddBuff(AiBuffType.FrozenA, time, -1);
        else if (Param1 is WeaponIcecrossGunSkillCfg.IncreaseDamageFrozenBuff)
            monster.AddBuff(AiBuffType.FrozenC, time, m_Damage * WeaponIcecrossGunSkillCfg.FrozenBrokenDamageParam);
    }
}
