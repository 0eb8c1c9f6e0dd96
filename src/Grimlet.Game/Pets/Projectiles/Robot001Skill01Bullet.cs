/*
 * addDamage arms the blow, OnUpdate brings the area into place once the delay is over, and the
 * next update sends it away again through StopAtkAbs.
 */
namespace Grimlet.Game;

/// <summary>The robot's blow. It waits far away, and is in its place for just one frame.</summary>
public sealed class Robot001Skill01Bullet : BaseBullet
{
    private static readonly Vector3 s_waitingPlace = new(-500f, 0f, 0f);

    private bool m_CanAtk;
    private bool m_HasStruck;
    private float m_DamageTime;
    private Vector3 m_OriPos;

    /// <summary>Strikes after a delay.</summary>
    public void addDamage(double damage, float delayTime)
    {
        // Cancels a blow that is still pending, so that only the newest one lands.
        StopAtkAbs();
        m_Damage = damage;
        m_DamageTime = delayTime;
        m_CurTime = 0f;
        m_CanAtk = true;
    }

    public void StopAtkAbs()
    {
        m_CanAtk = false;
        m_HasStruck = false;
        Node.LocalPosition = s_waitingPlace;
    }

    protected override void OnCreate()
    {
        // Has to be read before StopAtkAbs moves the node, or the blow would land at the waiting
        // place.
        m_OriPos = Node.LocalPosition;
        StopAtkAbs();
    }

    protected override void OnUpdate()
    {
        // Checked first, since m_CanAtk is still set in the frame after the blow. StopAtkAbs
        // clears both flags, which limits each addDamage to one blow.
        if (m_HasStruck)
        {
            StopAtkAbs();
        }
        else if (m_CanAtk && AgeTo(m_DamageTime))
        {
            m_HasStruck = true;
            Node.LocalPosition = m_OriPos;
        }
    }

    protected override void OnMonster(Monster monster)
    {
        PlayHitClip();
        monster.OnHit_Pos(GetDamage(monster), Node);
        AddHittedEffect(monster, forceToEmeny: true);
    }
}
