namespace Grimlet.Game;

/// <summary>Bursts of raging speed while its conditions hold. It needs no skill slot, so it runs beside the other skills.</summary>
public sealed class AIFurySkillAct() : AITriggerSkill(cooldown: 3f)
{
    /// <summary>Seconds that a burst lasts.</summary>
    [Tunable] public float BuffTime = 0.5f;

    /// <summary>What it adds to the speed factor.</summary>
    [Tunable] public float BuffVal = 0.5f;

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        m_CurTime = DtTime;
    }

    protected override float TimelineStep => GetActDtTime();

    protected override bool TryTrigger() => CheckCondition();

    protected override void Begin() => m_Monster.AddBuff(AiBuffType.MoveSpeedB, BuffTime, BuffVal);

    protected override void Run()
    {
        if (m_CurTime < BuffTime)
            return;

        m_CurTime = 0f;
        m_StartAct = false;
    }

    /// <summary>It never holds the monster back.</summary>
    protected override void Stop()
    {
    }
}
