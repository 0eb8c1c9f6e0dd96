/*
 * Every monster touched is hit, but only the first can trigger Split, which spends Param1.
 */
namespace Grimlet.Game;

/// <summary>A piercing bolt that splits into <c>Param1</c> more at its first monster.</summary>
public sealed class NormalCrossBowBullet : StraightBullet
{
    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Vec(GetDamage(monster), Node);
        Split();
        if (monster.CheckCanAddHittedEffect())
            Attach(GetHittedEnemyEffect(), monster.Node);
    }

    private void Split()
    {
        int count = (int)Param1;
        // Cleared because the bolt flies on: with Param1 at 3 the first monster yields three bolts
        // and the second none.
        Param1 = 0;
        for (int i = 0; i < count; i++)
        {
            float angle = Projectile.Spread(i, count, WeaponCrossbowGunSkillCfg.NewCrossBowDtAngle);
            // The new bolts start from the visible effect where there is one, otherwise from this
            // node.
            Projectile.Make<BaseBullet>(WeaponCrossbowGunSkillCfg.CrossBowSplitPath)
                .Init(m_Damage * WeaponCrossbowGunSkillCfg.SplitCrossDamageParam, m_BulletEffect ?? Node, angle);
        }
    }
}
