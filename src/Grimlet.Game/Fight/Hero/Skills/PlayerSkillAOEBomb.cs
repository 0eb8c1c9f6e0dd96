/*
 * Update moves a falling figure by the m_CurTime of the base class, then destroys it and lets
 * DropBomb put down the bomb that does the damage.
 */
namespace Grimlet.Game;

/// <summary>One heavy bomb, which falls for a second and goes off where the hero then stands.</summary>
public sealed class PlayerSkillAOEBomb : ActivePlayerSkill
{
    private const string ExplodeBulletPath = "Prefabs/Bullet/AlBullet/bullet_playerSkillAOEBomb";
    private const float FallTime = 1;
    private const float ZDistence = 15;

    private Node? m_Bomb;
    private bool m_HasExploded;

    public override void Start()
    {
        base.Start();
        m_HasExploded = false;
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        // m_CurTime is 0 after a Reload and in the update that casts, so nothing falls yet. After
        // the blast the flag holds off a second bomb until the next Start.
        if (m_HasExploded || m_CurTime <= 0)
            return;

        if (m_CurTime < FallTime)
        {
            Fall();
            return;
        }
        m_HasExploded = true;
        m_Bomb?.Destroy();
        m_Bomb = null;
        DropBomb(ExplodeBulletPath, m_Player.Node.Position);
    }

    private void Fall()
    {
        if (!m_Bomb.IsAlive())
        {
            m_Bomb = Create(EffectConfig.PlayerSkillAOEBomb);
            m_Bomb.Position = m_Player.Node.Position;
        }
        // Height is negative Z: at 0.2 seconds Z is 15 * (0.2 - 1) = -12, and it nears 0 as the
        // second ends.
        m_Bomb.Position = m_Bomb.Position.WithZ(ZDistence * (m_CurTime / FallTime - 1));
    }
}
