namespace Grimlet.Game;

/// <summary>Both skills run on their own clocks. Only one is in use at a time, and none while the hero rides a vehicle.</summary>
public sealed class KnapsackAtkState : PetAtkState
{
    public override void StartState() => m_EnterState = true;

    public override bool TriggerSkill(TriggerSkillType slot) =>
        m_EnterState && !m_UsingSkill && !m_Pet.GetPlayer().HasCarrier() && StartAct(slot);

    public override void EndSkill(TriggerSkillType slot)
    {
        m_Pet.PlayAnim(GameConstVal.Idle);
        base.EndSkill(slot);
    }

    protected override void OnUpdate()
    {
        foreach (var act in m_Acts)
            act.MUpdate();
    }
}
