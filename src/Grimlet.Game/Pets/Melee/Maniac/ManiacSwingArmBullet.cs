namespace Grimlet.Game;

/// <summary>The sweep of the maniac pet's arm.</summary>
public sealed class ManiacSwingArmBullet : BaseBullet
{
    /// <summary>Monsters that it meets sooner than this are spared.</summary>
    [Tunable] public float DelayDamageTime;

    public override void Init(double damage, Node firePoint, float dtAngleZ, float offset, float atkRange)
    {
        InitImp();
        BulletDamage = damage;
    }

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime > m_LiveTime)
            Node.Destroy();
    }

    protected override void OnMonster(Monster monster)
    {
        if (m_CurTime <= DelayDamageTime)
            return;

        PlayHitClip();
        monster.OnHit_Vec(GetDamage(monster), Node);
        AddHittedEffect(monster, false, false);
    }
}
