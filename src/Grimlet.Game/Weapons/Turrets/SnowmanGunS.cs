namespace Grimlet.Game;

/// <summary>The snowman's throwing arm. It also counts his life, at the end of which he bursts.</summary>
public sealed class SnowmanGunS : SecondSupportGun
{
    /// <summary>Seconds between snowballs.</summary>
    [Tunable] public float FireDtTime = 0.2f;

    /// <summary>The closing burst.</summary>
    [Tunable] public Template? ExplodeBullet;

    /// <summary>Seconds that the snowman lives.</summary>
    [Tunable] private float m_LiveTime = 2f;

    private S_SnowManTurret m_FireTurret = null!;

    public void Init(double damage, Vector3 position)
    {
        m_FireTurret = Node.GetInParents<S_SnowManTurret>()!;
        m_FireTurret.Node.Position = position.WithZ(0f);
        m_FireTurret.SetAtkRange(AtkRange);
        m_Damage = damage;
        m_DtTime = FireDtTime;
        m_BulletId = WeaponBulletId.weapon_snowman_s;
        FirePoint = Node.Find(GameConstVal.FirePoint);
        MountFireEffect();
        DelayCallBack.On(Node, m_LiveTime, DestroySnowman);
    }

    protected override void InitDamage()
    {
    }

    protected override void Fire()
    {
        base.Fire();
        InstanceNormalBullet();
        m_FireTurret.PlayAnim(GameConstVal.Skill01);
    }

    private void DestroySnowman()
    {
        if (ExplodeBullet is not null)
            Projectile.Make<BaseBullet>(ExplodeBullet).Init(m_Damage, Node);
        m_FireTurret.Node.Destroy();
    }
}
