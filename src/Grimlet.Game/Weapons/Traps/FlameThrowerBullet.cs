namespace Grimlet.Game;

/// <summary>The patch of fire where a fireball came down. It burns each monster once as it enters, and never the hero.</summary>
public sealed class FlameThrowerBullet : AreaBullet
{
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        base.Init(damage, firePoint);
        Node.Rotation = Quaternion.Identity;
        m_BulletEffect?.Position = Node.Position;
    }

    public override void Recycle()
    {
        EffectCache.GetEffect(EffectConfig.Shirenhua_huo_xiaoshi)?.Node.Position = Node.Position;
        base.Recycle();
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Simple(GetDamage(monster), Node);
        if (monster.CheckCanAddHittedEffect())
            Attach(GetHittedEnemyEffect(), monster.Node);
    }
}
