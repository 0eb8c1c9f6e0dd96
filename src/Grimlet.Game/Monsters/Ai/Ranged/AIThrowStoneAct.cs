namespace Grimlet.Game;

/// <summary>Has a <see cref="Monster3002"/> toss its boulder sky-high, to come down on a marked spot.</summary>
public sealed class AIThrowStoneAct() : AITriggerSkill(cooldown: 3f)
{
    private const int RateScale = 10_000;
    private const float FlightTime = 1f;
    private const float MarkerTime = 1.4f;

    /// <summary>The chance of each attempt, in ten-thousandths.</summary>
    [Tunable] public float TriggerRate = 100f;

    /// <summary>When the boulder leaves.</summary>
    [Tunable] public float m_DelayTime = 1f;

    /// <summary>When the act ends.</summary>
    [Tunable] public float m_EndTime = 2.7f;

    private bool m_StartEffect;

    protected override float CooldownStep => GetDtTime();

    protected override bool TryTrigger() => Rng.Range(0, RateScale + 1) <= TriggerRate && base.TryTrigger();

    protected override void Begin()
    {
        m_StartEffect = false;
        PlaySkillAnim(MonsterAnim.Skill02);
    }

    protected override void Run()
    {
        if (!m_StartEffect && m_CurTime >= m_DelayTime)
        {
            m_StartEffect = true;
            DangerCircle.Show(GetTargetPos(), FlightTime, MarkerTime, null);
            ((Monster3002)m_Monster).ThrowStoneBullet(GetTargetPos().WithZ(0f));
        }

        StandUntil(m_EndTime);
    }

    protected override void ReleaseSlot() => m_Monster.EndSpAct(this);
}
