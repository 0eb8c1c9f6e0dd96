namespace Grimlet.Game;

/// <summary>Heals the other monsters around it.</summary>
public sealed class AIAddHpAct() : AITriggerSkill(cooldown: 3f)
{
    private const string CastEffect = "Prefabs/Effect/enemy/2018_skill01_1";
    private const string HealedEffect = "Prefabs/Effect/enemy/2018_skill01_2";

    /// <summary>The percentage of its own full health that each regains.</summary>
    [Tunable] public float HpPercentage = 3f;

    /// <summary>How far it reaches.</summary>
    [Tunable] public float TriggerRange = 3f;

    /// <summary>When the act ends.</summary>
    [Tunable] public float m_EndTime = 2.2f;

    private IEnumerable<Monster> Patients => Arena.MonstersNear(MonsterPosition, TriggerRange).Where(monster => monster != m_Monster);

    protected override bool TryTrigger() => Patients.Any() && base.TryTrigger();

    protected override void Begin()
    {
        PlaySkillAnim(MonsterAnim.Skill01);
        foreach (var patient in Patients)
        {
            patient.AddHpByPercent(HpPercentage / 100f);
            Arena.Attach(HealedEffect, patient.GetBodyNode());
        }

        Arena.Spawn(CastEffect, MonsterPosition);
    }

    protected override void Run() => StandUntil(m_EndTime);
}
