namespace Grimlet.Game;

/// <summary>Hastens the monsters around it, and itself.</summary>
public sealed class AIAddSpeedBuffAct() : AITriggerSkill(cooldown: 3f)
{
    private const string CastEffect = "Prefabs/Effect/enemy/2021_skill01_1";

    /// <summary>The percentage added to their speed.</summary>
    [Tunable] public float IncreaseSpeedPercentage = 200f;

    /// <summary>Seconds for which it lasts.</summary>
    [Tunable] public float EffectTime = 3f;

    /// <summary>How far it reaches.</summary>
    [Tunable] public float TriggerRange = 3f;

    /// <summary>When the act ends.</summary>
    [Tunable] public float m_EndTime = 2.7f;

    protected override void Begin()
    {
        Root();
        PlaySkillAnim(MonsterAnim.Skill01);
        foreach (var monster in Arena.MonstersNear(MonsterPosition, TriggerRange))
            monster.AddBuff(AiBuffType.MoveSpeed, EffectTime, IncreaseSpeedPercentage / 100f);
        Arena.Spawn(CastEffect, MonsterPosition);
    }

    protected override void Run() => StandUntil(m_EndTime);
}
