namespace Grimlet.Game;

/// <summary>The hit area of a homing missile, which follows its flight along the ground.</summary>
public sealed class PatriotBullet : BurstingBullet
{
    /// <summary>
    /// Starts a missile <paramref name="dtAngleZ"/> units from the fire point, rolled <paramref name="offset"/> degrees about the aim.
    /// </summary>
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        JoinBullets();
        m_Damage = damage;
        m_BulletEffect ??= BulletEffect!.Instantiate(Root);
        m_BulletEffect.Require<PatriotRocketFly>().Init(firePoint, offset, dtAngleZ, m_LiveTime, m_Speed, OnHitted);
        Node.Position = SeenAt.WithZ(0f);
    }

    /// <summary>Names the target of a missile whose flight does not follow the hero's lock.</summary>
    public void SetLockMonster(Monster monster) => m_BulletEffect?.Get<PetPatriotRocketFly>()?.SetLockMonster(monster);

    public override void OnHitted()
    {
        m_BulletEffect?.Active = false;
        base.OnHitted();
    }

    protected override void OnUpdate()
    {
    }

    protected override void OnLateUpdate()
    {
        if (AgeTo(m_LiveTime))
            OnHitted();
        else
            Node.Position = SeenAt.WithZ(0f);
    }
}
