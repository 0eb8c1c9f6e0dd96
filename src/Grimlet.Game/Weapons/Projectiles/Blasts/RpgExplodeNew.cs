namespace Grimlet.Game;

/// <summary>The launcher's blast: it burns for <c>Param1</c> seconds and scatters bomblets when <c>Param2</c> is above 0.</summary>
public sealed class RpgExplodeNew : Blast
{
    protected override void Hurt(Monster monster)
    {
        base.Hurt(monster);
        double tickDamage = m_Damage * WeaponRpgGunSkillCfg.FireBuffDamageParam;
        monster.AddBuff(AiBuffType.FireBuff, (float)Param1, tickDamage, WeaponRpgGunSkillCfg.FireBuffDamageDtTime);
    }

    protected override void OnExploded()
    {
        base.OnExploded();
        if (Param2 <= 0)
            return;

        for (int i = 0; i < WeaponRpgGunSkillCfg.BulletSplitCount; i++)
        {
            var bomblet = Global.gApp.gGameCtrl.BulletCache.GetBullet(BulletConfig.Bullet_Rpg_Split);
            PassOn(bomblet);
            bomblet.Init(m_Damage, Node);
        }
    }
}
