namespace Grimlet.Game;

/// <summary>A skill of the knapsack: due a few seconds after its last use, and tried again each second while it is refused.</summary>
public abstract class KnapsackAct : PetBaseAct
{
    private const float RetryTime = 1f;

    /// <summary>What the skill puts out.</summary>
    [Tunable] public Template KnapsactBullet = null!;

    /// <summary>Where it does so.</summary>
    [Tunable] public Node FirePoint = null!;

    /// <summary>Seconds from the end of a use to the next.</summary>
    [Tunable] private float m_DtTime = 4f;

    /// <summary>Seconds that a use lasts.</summary>
    protected abstract float AnimTime { get; }

    public override void StartSkill()
    {
        m_CurTime = 0f;
        InstalceBullet();
    }

    public override void EndSkill() => m_CurTime = 0f;

    public override void MUpdate()
    {
        float dt = BaseScene.GetDtTime();
        if (dt <= 0f)
            return;

        m_CurTime += dt;
        if (m_Controller.CurSkillAct == this)
        {
            if (m_CurTime >= AnimTime)
                m_Controller.EndSkill(Slot);
        }
        else if (m_CurTime >= m_DtTime && !m_Controller.TriggerSkill(Slot))
        {
            m_CurTime -= RetryTime;
        }
    }

    protected abstract void InstalceBullet();
}
