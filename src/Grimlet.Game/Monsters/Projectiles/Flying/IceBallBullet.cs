namespace Grimlet.Game;

/// <summary>A ball of ice that slows the hero.</summary>
public sealed class IceBallBullet : HostileFlyer
{
    /// <summary>Seconds for which he is slowed.</summary>
    [Tunable] public float HitSlowDownTime = 5f;

    /// <summary>What is added to his speed factor.</summary>
    [Tunable] public float HitSlowDownSpeed = -0.5f;

    protected override void OnHeroHurt(Player hero, Node damageRange)
    {
        hero.GetBuffMgr().AddBuff(BuffType.MoveSpeed, HitSlowDownTime, HitSlowDownSpeed);
        Burst(ShownPosition);
    }
}
