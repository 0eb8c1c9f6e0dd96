namespace Grimlet.Game;

/// <summary>A homing bubble that hurts a monster and wraps it. With <c>Param1</c> above 0 the wrap's burst leaves a puddle.</summary>
public sealed class BubbleBullet : StraightBullet
{
    /// <summary>
    /// Starts a bubble <paramref name="dtAngleZ"/> units from the fire point, rolled <paramref name="offset"/> degrees about the aim.
    /// </summary>
    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        JoinBullets();
        m_Damage = damage;
        m_BulletEffect ??= BulletEffect!.Instantiate(BulletNode);
        m_BulletEffect.Require<PatriotRocketFly>().Init(firePoint, offset, dtAngleZ, m_LiveTime, m_Speed, Recycle);
        Follow();
    }

    /// <summary>A flight serves once, so a bubble never goes back to the pool.</summary>
    public override void Recycle()
    {
        Finish();
        m_BulletEffect?.Destroy();
        Node.Destroy();
    }

    protected override void OnUpdate()
    {
    }

    protected override void OnLateUpdate()
    {
        if (AgeTo(m_LiveTime))
            Recycle();
        else
            Follow();
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Vec(GetDamage(monster), Node);
        WrapOf(monster)?.Charge(m_BulletId, m_Damage * WeaponBubbleGunSkillCfg.BubbleExplodeDamageParam, Param1 > 0, monster.InDeath);
        Recycle();
    }

    private void Follow()
    {
        Node.Position = SeenAt.WithZ(0f);
        Node.Angle = m_BulletEffect!.AxisX.XY().Angle();
    }

    private BubbleEffectNode? WrapOf(Monster monster)
    {
        var body = monster.GetBodyNode();
        var wrap = body.Find(GameConstVal.BubbleEffect);
        if (wrap is null && (wrap = GetHittedEnemyEffect()) is not null)
        {
            wrap.Name = GameConstVal.BubbleEffect;
            Attach(wrap, body);
        }

        return wrap?.Get<BubbleEffectNode>();
    }
}
