namespace Grimlet.Game;

/// <summary>
/// A whirlwind that nothing stops. Each hit quickens the hero's fire by <c>Param1</c> and starts a chain of <c>Param2</c> links.
/// </summary>
public sealed class TornadoBullet : StraightBullet
{
    protected override bool StopsAtWalls => false;

    protected override void OnWall()
    {
    }

    protected override void OnShield(Collider shield)
    {
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Up(GetDamage(monster), Node);
        if (Param2 > 0)
        {
            var chain = Projectile.Make<ElecPopBullet>(WeaponTornadoGunSkillCfg.LinkBulletPath);
            chain.SetLinkTimes((int)Param2);
            chain.SetBulletId(m_BulletId);
            chain.Init(monster, m_Damage * WeaponTornadoGunSkillCfg.LinkDamageParam);
        }

        if (Param1 > 0 && Global.gApp.CurScene.GetMainPlayerComp() is { } hero)
            hero.GetBuffMgr().AddBuff(BuffType.FireSpeedTornado, WeaponTornadoGunSkillCfg.InCreaseFireSpeedBuffTime, (float)Param1);
        AddHittedEnemyEffect(monster);
    }
}
