namespace Grimlet.Game;

/// <summary>The hero's damage trigger: touching a monster or a monster's projectile is a hit.</summary>
public sealed class MainRoleDamageRange : Component, ITriggerEnter
{
    /// <summary>A boss that is faster than this, squared, is charging and throws the hero back.</summary>
    private const float ChargeSpeedSqr = 100;

    private Player m_Player = null!;

    public void OnTriggerEnter(Collider other)
    {
        var source = other.Node;
        if (source.Tag == GameConstVal.MonsterBulletTag)
            m_Player.OnHitted(1);
        else if (source.Tag == GameConstVal.MonsterTag && m_Player.OnHitted(1) && IsChargingBoss(other))
            m_Player.StartBackActOnPos(source);
    }

    protected override void OnCreate() => m_Player = Node.GetInParents<Player>()!;

    private static bool IsChargingBoss(Collider monster) =>
        monster.Node.Layer == GameConstVal.BossLayer && monster.Body?.Velocity.LengthSquared() > ChargeSpeedSqr;
}
