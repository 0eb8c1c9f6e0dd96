namespace Grimlet.Game;

/// <summary>Walks on behind a shield that stops projectiles.</summary>
public sealed class AIShieldAct() : AITriggerSkill(cooldown: 2f)
{
    /// <summary>The shield's collider, tagged "Shield".</summary>
    [Tunable] public Node m_ShieldGo = null!;

    /// <summary>The shield's look.</summary>
    [Tunable] public Node m_ShieldGoEffect = null!;

    /// <summary>Its walking speed meanwhile.</summary>
    [Tunable] public float ActSpeed = 1f;

    /// <summary>Seconds for which it holds the shield.</summary>
    [Tunable] public float m_ShieldTime = 2f;

    protected override void Begin()
    {
        PlaySkillAnim(MonsterAnim.Skill01);
        m_ShieldGo.Active = m_ShieldGoEffect.Active = true;
    }

    protected override void Run()
    {
        if (m_CurTime >= m_ShieldTime)
        {
            Finish();
        }
        else if (ToTarget.Length() > ArrivalDistance)
        {
            m_Monster.SetSpeed(ToTarget.Normalized() * (ActSpeed * BaseScene.TimeScale));
            FacePlayer();
        }
    }

    protected override void Restore() => m_ShieldGo.Active = m_ShieldGoEffect.Active = false;
}
