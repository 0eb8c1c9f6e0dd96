/*
 * Monsters, walls and shields each set off a separate blast at the point of contact, and
 * m_ExplodeTime, the time since the last one, limits only those on monsters.
 */
namespace Grimlet.Game;

/// <summary>A piercing bolt that explodes on the monsters it passes, at most ten times a second, and on whatever stops it.</summary>
public sealed class BoomCrossBowBullet : StraightBullet
{
    private const float ExplodeDtTime = 0.1f;

    /// <summary>
    /// Infinity stays infinite as time is added, so the first monster met gets a blast.
    /// </summary>
    private float m_ExplodeTime = float.PositiveInfinity;

    protected override void OnUpdate()
    {
        m_ExplodeTime += BaseScene.GetDtTime();
        base.OnUpdate();
    }

    protected override void OnWall()
    {
        PlayHitClip();
        AddExplodeBullet(Node.Position);
        Recycle();
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        // With monsters met at 0, 0.06 and 0.12 seconds, the first and third get a blast and the
        // second the bolt's own hit.
        if (m_ExplodeTime > ExplodeDtTime)
            AddExplodeBullet(monster.Node.Position);
        else
            BoomBurn.Hit(monster, this);
    }

    protected override void OnShield(Collider shield)
    {
        AddExplodeBullet(Node.Position);
        base.OnShield(shield);
    }

    private void AddExplodeBullet(Vector3 position)
    {
        m_ExplodeTime = 0f;
        var blast = Projectile.Make<BoomCrossBoRocketExplodeBullet>(WeaponBoomcrossbowGunSkillCfg.ExplodeBullet);
        // The blast needs Param1 to choose its burning, and its position before it explodes,
        // because its effect is placed there.
        PassOn(blast);
        blast.Node.Position = position;
        blast.AddExplodeEffect(m_Damage);
    }
}
