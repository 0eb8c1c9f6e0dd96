namespace Grimlet.Game;

/// <summary>Faces a random monster on screen and, a moment later, lets one projectile go.</summary>
public abstract class SingleShotAct<TBullet>(string clip, float releaseDelay, float animTime) : CooldownAct where TBullet : BaseBullet
{
    /// <summary>The projectile.</summary>
    [Tunable] public Template BulletNode = null!;

    /// <summary>Where it starts.</summary>
    [Tunable] public Node FireNode = null!;

    /// <summary>Seconds from the start to the shot.</summary>
    [Tunable] private float m_InstanceBulletDelayTime = releaseDelay;

    /// <summary>Seconds that the skill lasts.</summary>
    [Tunable] private float m_AnimTime = animTime;

    private bool m_HasFired;

    public override PetAtkState.TriggerSkillType Slot => PetAtkState.TriggerSkillType.Second;

    public override void StartSkill()
    {
        base.StartSkill();
        m_HasFired = false;
        m_Pet.PlayAnim(clip);
        FaceRandomMonster();
    }

    public override void MUpdate()
    {
        AdvanceAimed();
        if (!m_HasFired && m_CurTime > m_InstanceBulletDelayTime)
        {
            m_HasFired = true;
            NewBullet<TBullet>(BulletNode).Init(m_Damage, FireNode, 0f, 0f, 0f);
        }
        else if (m_HasFired && m_CurTime > m_AnimTime)
        {
            Finish();
        }
    }
}
