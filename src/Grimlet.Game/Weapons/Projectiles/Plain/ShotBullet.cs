namespace Grimlet.Game;

/// <summary>A standing spread of shot that may set monsters alight; its effect outlives it.</summary>
public sealed class ShotBullet : AreaBullet
{
    /// <summary>Seconds of burning.</summary>
    [Tunable] public float FireBuffTime;

    /// <summary>The share of the damage that one tick of burning deals.</summary>
    [Tunable] public double FireBuffDamageParam;

    /// <summary>Ticks of burning.</summary>
    [Tunable] public int FireDamageTimes = 1;

    public override void Init(double damage, Node firePoint, float dtAngleZ = 0f, float offset = 0f, float atkRange = 0f)
    {
        base.Init(damage, firePoint, dtAngleZ, offset, atkRange);
        m_BulletEffect?.SetParent(BulletNode, keepWorldPose: true);
        m_BulletEffect?.GetOrAdd<DelayDestroy>().SetLiveTime(m_ShowTime);
    }

    protected override void OnMonster(Monster monster)
    {
        Strike(monster, effectOnBody: true);
        if (FireBuffDamageParam > 0)
            monster.AddBuff(AiBuffType.FireBuff, FireBuffTime, FireBuffDamageParam * m_Damage, FireBuffTime / FireDamageTimes);
    }
}
