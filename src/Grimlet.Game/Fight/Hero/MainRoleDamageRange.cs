namespace Grimlet.Game;

/// <summary>
/// The hero's damage trigger: touching a monster or a monster's projectile is a hit. A monster that stays in touch hits again and again,
/// unless it is frozen or stunned.
/// </summary>
public sealed class MainRoleDamageRange : Component, ITriggerEnter, ITriggerStay
{
    /// <summary>A boss that is faster than this, squared, is charging and throws the hero back.</summary>
    private const float ChargeSpeedSqr = 100;

    /// <summary>Seconds of fight time from one try of whoever leans on the hero to the next.</summary>
    private const float GnawSeconds = 1f;

    private Player m_Player = null!;
    private float m_LastTouch;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Node.Tag == GameConstVal.MonsterBulletTag)
            m_Player.OnHitted(1);
        else if (other.Node.Tag == GameConstVal.MonsterTag)
            Touch(other);
    }

    public void OnTriggerStay(Collider other)
    {
        if (other.Node.Tag == GameConstVal.MonsterTag
            && FightScene.Current.GetCurTime() - m_LastTouch >= GnawSeconds
            && other.TouchingMonster()?.HasSkillBrokenBuff() != true)
        {
            Touch(other);
        }
    }

    protected override void OnCreate() => m_Player = Node.GetInParents<Player>()!;

    private static bool IsChargingBoss(Collider monster) =>
        monster.Node.Layer == GameConstVal.BossLayer && monster.Body?.Velocity.LengthSquared() > ChargeSpeedSqr;

    private void Touch(Collider monster)
    {
        m_LastTouch = FightScene.Current.GetCurTime();
        if (m_Player.OnHitted(1) && IsChargingBoss(monster))
            m_Player.StartBackActOnPos(monster.Node);
    }
}
