namespace Grimlet.Game;

/// <summary>A lightning beam to the first thing ahead. It hurts and slows one monster, and starts a chain there.</summary>
public class ElecBullet : FlashBullet
{
    /// <summary>Damage up to this only draws the lightning.</summary>
    public const double HarmlessDamage = 0.1;

    /// <summary>Seconds of the slow.</summary>
    [Tunable] public float SpeedBuffTime = 1f;

    /// <summary>Added to the struck monster's speed factor.</summary>
    [Tunable] public float SpeedBuffVal = -0.5f;

    /// <summary>The chain.</summary>
    [Tunable] public Template LinkBullet = null!;

    private bool m_Spent;

    protected override bool IgnoresContacts => m_Spent || m_IsInDelayDestroy;

    protected override float SeenFor => 0f;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        InitBulletPose(damage, firePoint, dtAngleZ, offset);
        if (!Cast(GameConstVal.LasserMask, out var hit))
        {
            m_Spent = true;
            Node.Get<Collider>()?.Enabled = false;
            Node.LocalScale = new Vector3(0f, 1f, 1f);
            return;
        }

        if (m_Damage > 0)
            PlayHitClip();
        StretchTo(MonsterOf(hit.Collider) is { } monster ? DistanceTo(monster) : hit.Distance);
    }

    protected override void OnMonster(Monster monster)
    {
        m_Spent = true;
        if (m_Damage > HarmlessDamage)
        {
            var chain = Projectile.Make<ElecPopBullet>(LinkBullet);
            chain.SetBulletId(m_BulletId);
            Prepare(chain);
            chain.Init(monster, m_Damage);
            PlayHitClip();
            monster.OnHit_Vec(GetDamage(monster), Node);
            monster.AddBuff(AiBuffType.MoveSpeed, SpeedBuffTime, SpeedBuffVal);
        }

        AddHittedEnemyEffect(monster);
    }

    protected virtual void Prepare(ElecPopBullet chain)
    {
    }
}
