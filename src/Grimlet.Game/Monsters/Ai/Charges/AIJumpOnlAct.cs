/*
 * Moves the monster by writing its position, not by speed. Begin fixes the start and landing
 * points and turns collision off; Run slides between them, calls Land once, then stands until
 * m_AnimTime.
 */
namespace Grimlet.Game;

/// <summary>A leap onto the spot where the hero stood, with a blast on landing.</summary>
public sealed class AIJumpOnlAct() : AITriggerSkill(cooldown: 5f)
{
    private const float BlastScale = 0.5f;

    /// <summary>The landing blast.</summary>
    [Tunable] public Template m_Bullet = null!;

    /// <summary>When it takes off.</summary>
    [Tunable] public float m_DelayTime = 0.3f;

    /// <summary>When it lands.</summary>
    [Tunable] public float m_FlyTime = 0.75f;

    /// <summary>When the blast comes.</summary>
    [Tunable] public float m_InstanceBulletTime = 1f;

    /// <summary>When the act ends.</summary>
    [Tunable] public float m_AnimTime = 1.7f;

    private Vector2 m_CurPosition;
    private Vector2 m_LockPos;
    /// <summary>
    /// Set by Land, it stops both the sliding and a second blast.
    /// </summary>
    private bool m_InstanceBullet;

    protected override float CooldownStep => GetDtTime();

    protected override void Begin()
    {
        m_InstanceBullet = false;
        m_CurPosition = MonsterPosition.XY();
        m_LockPos = m_Monster.GetTargetNode(forcePlayer: true).Position.XY();
        PlaySkillAnim(MonsterAnim.Skill01);
        m_Monster.SetCollisionEnable(false);
        FacePlayer();
        DangerCircle.Show(m_LockPos.WithZ(), m_InstanceBulletTime, m_AnimTime, this, DangerCircle.ScaleFor(m_Monster));
    }

    protected override void Run()
    {
        if (!m_InstanceBullet)
        {
            // With the default times, 0.525 lies halfway between take-off at 0.3 and landing at
            // 0.75, so the monster is midway.
            m_Monster.Node.Position = Maths.Lerp(m_CurPosition, m_LockPos, Maths.InverseLerp(m_DelayTime, m_FlyTime, m_CurTime)).WithZ();
            if (m_CurTime > m_InstanceBulletTime)
                Land();
        }

        // m_AnimTime must be later than m_InstanceBulletTime, since collision is turned back on
        // only in Land.
        StandUntil(m_AnimTime);
    }

    private void Land()
    {
        m_InstanceBullet = true;
        var blast = Arena.Spawn<HitGroundBullet>(m_Bullet);
        blast.Node.LocalScale = new Vector3(BlastScale);
        blast.Node.Angle = (m_LockPos - m_CurPosition).Angle();
        blast.Init(m_LockPos.WithZ(), this);
        m_Monster.SetCollisionEnable(true);
    }
}
