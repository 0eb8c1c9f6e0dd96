namespace Grimlet.Game;

/// <summary>The electric bolt's blast: it slows by <c>Param1</c> and starts a chain of <c>Param2</c> links on each monster.</summary>
public sealed class EleCrossBowExplode : Blast
{
    protected override void OnMonster(Monster monster)
    {
        monster.OnHit_Pos(GetDamage(monster), Node);
        monster.AddBuff(AiBuffType.MoveSpeed, WeaponElecrossbowGunSkillCfg.SpeedReduceTime, Param1);
        if (Param2 > 0)
        {
            var chain = Projectile.Make<ElecPopBullet>(WeaponElecrossbowGunSkillCfg.LinkBulletPath);
            chain.SetLinkTimes((int)Param2);
            chain.SetBulletId(m_BulletId);
            chain.Init(monster, m_Damage * WeaponElecrossbowGunSkillCfg.LinkDamageParam);
        }

        if (monster.CheckCanAddHittedEffect())
            Attach(EffectCache.GetEffect(EffectConfig.Eleccrossbow_Hit)?.Node, monster.GetBodyNode());
    }
}
