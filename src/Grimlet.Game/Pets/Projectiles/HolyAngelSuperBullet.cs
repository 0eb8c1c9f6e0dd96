namespace Grimlet.Game;

/// <summary>The angel's ring: it hits each monster as its edge passes, and stuns them all when it fades.</summary>
public sealed class HolyAngelSuperBullet : BaseBullet
{
    private const float StunTime = 1f;

    /// <summary>The radius to which the ring grows.</summary>
    [Tunable] public float MaxRadius = 10f;

    /// <summary>Seconds that it takes to grow.</summary>
    [Tunable] public float RadiusChangeTime = 0.5f;

    /// <summary>Seconds before it starts to.</summary>
    [Tunable] public float RadiusChangeDelayTime = 1f;

    [Bind(".")] private CircleCollider m_Ring = null!;

    private readonly HashSet<Monster> m_MonsterSet = [];

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        m_Ring.Radius = 0f;
        Launch(damage * DamageCoefficient, firePoint, 0f, 0f);
    }

    protected override void OnUpdate()
    {
        if (m_IsInDelayDestroy)
            return;

        bool isOver = AgeTo(m_LiveTime);
        m_Ring.Radius = MaxRadius * Maths.Clamp01((m_CurTime - RadiusChangeDelayTime) / RadiusChangeTime);
        if (!isOver)
            return;

        foreach (var monster in m_MonsterSet)
        {
            if (Aiming.IsLive(monster))
                monster.AddBuff(AiBuffType.Dizzy, StunTime, -1);
        }
        Recycle();
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_VecAbs(GetDamage(monster), Node);
        m_MonsterSet.Add(monster);
        AddHittedEffect(monster);
    }
}
