namespace Grimlet.Game;

/// <summary>A monster's projectile or hit area. It is never pooled, and minds only the hero and walls.</summary>
public abstract class HostileBullet : BaseBullet
{
    /// <summary>Every hit costs the hero one unit of health, whatever damage the projectile was given.</summary>
    private const int HeroDamage = 1;

    /// <summary>Where it is seen, which may be above the ground that its collider moves on.</summary>
    protected Vector3 ShownPosition => (m_BulletEffect.OrNull() ?? Node).Position;

    public override void OnTriggerEnter(Collider other)
    {
        if (m_IsInDelayDestroy)
            return;

        if (other.Node.Tag == GameConstVal.MapTag)
            TouchWall();
        else if (other.Node.Tag == GameConstVal.DamageRangeTag && other.Node.GetInParents<Player>() is { } hero)
            TouchHero(hero, other.Node);
    }

    protected virtual void TouchWall()
    {
    }

    /// <summary>Hits the hero, who may be protected. A kind tagged "MonsterBullet" leaves the hit to his damage range instead.</summary>
    protected virtual void TouchHero(Player hero, Node damageRange)
    {
        if (hero.OnHitted(HeroDamage))
            OnHeroHurt(hero, damageRange);
    }

    /// <summary>The hit has cost the hero health.</summary>
    protected virtual void OnHeroHurt(Player hero, Node damageRange)
    {
    }

    /// <summary>Shows the impact for as long as its particles play.</summary>
    protected void ShowBurst(Vector3 position)
    {
        if (HittedEnemyEffect is null)
            return;

        var burst = Arena.Spawn(HittedEnemyEffect, position);
        if (burst.Get<DelayDestroy>() is null)
            burst.Add<DelayDestroy>().SetLiveTime(burst.GetInChildren<Particles>()?.Duration ?? 0f);
    }

    /// <summary>Its work is done.</summary>
    protected void Vanish()
    {
        m_IsInDelayDestroy = true;
        Node.Destroy();
    }

    /// <summary>Ends with the sound and sight of an impact.</summary>
    protected void Burst(Vector3 position)
    {
        PlayHitClip();
        ShowBurst(position);
        Vanish();
    }
}
