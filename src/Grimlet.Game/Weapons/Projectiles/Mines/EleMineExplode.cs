namespace Grimlet.Game;

/// <summary>The electric mine's blast, which slows each monster and starts a chain on it.</summary>
public sealed class EleMineExplode : Blast
{
    /// <summary>Seconds of the slow.</summary>
    [Tunable] public float SpeedBuffTime = 1f;

    /// <summary>Added to each monster's speed factor.</summary>
    [Tunable] public float SpeedBuffVal = -0.5f;

    /// <summary>The chain.</summary>
    [Tunable] public Template LinkBullet = null!;

    protected override void Hurt(Monster monster)
    {
        base.Hurt(monster);
        monster.AddBuff(AiBuffType.MoveSpeed, SpeedBuffTime, SpeedBuffVal);
        var chain = Projectile.Make<ElecPopBullet>(LinkBullet);
        chain.SetBulletId(m_BulletId);
        chain.Init(monster, m_Damage);
    }
}
