namespace Grimlet.Game;

/// <summary>The bubble around a monster, which bursts a while after the last one that fed it.</summary>
public sealed class BubbleEffectNode : Component
{
    /// <summary>The burst.</summary>
    [Tunable] public Template? ExplodeBullet;

    /// <summary>Seconds from the last bubble to the burst.</summary>
    [Tunable] public float LiveTime = 1f;

    private float m_CurTime;
    private double m_Damge;
    private WeaponBulletId m_WeaponBulletId;
    private bool m_LeavesWater;

    /// <summary>Takes a bubble's values in place of any earlier ones, and starts the countdown again or ends it.</summary>
    public void Charge(WeaponBulletId id, double damage, bool leavesWater, bool burstsAtOnce)
    {
        m_WeaponBulletId = id;
        m_Damge = damage;
        m_LeavesWater = leavesWater;
        m_CurTime = burstsAtOnce ? LiveTime : 0f;
    }

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime <= LiveTime)
            return;

        DestroyEffect();
        Node.Destroy();
    }

    // A monster that goes back to its pool must not come out again wrapped.
    protected override void OnDisable() => Node.Destroy();

    private void DestroyEffect()
    {
        if (ExplodeBullet is not null)
        {
            var burst = Projectile.Make<RocketExplode>(ExplodeBullet);
            burst.SetBulletId(m_WeaponBulletId);
            burst.Node.Position = Node.Position;
            burst.AddExplodeEffect(m_Damge);
        }

        if (m_LeavesWater)
            AddExplodeWater();
    }

    private void AddExplodeWater()
    {
        var puddle = Global.gApp.gGameCtrl.BulletCache.GetBullet(BulletConfig.Bubble_Explode_Water);
        puddle.SetBulletId(WeaponBulletId.weapon_bubble_s);
        puddle.Init(0, Node);
    }
}
