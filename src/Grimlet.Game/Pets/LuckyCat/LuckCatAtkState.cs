namespace Grimlet.Game;

/// <summary>The cat stands still and beckons. Its act is stepped in every state, since that also counts the cooldown.</summary>
public sealed class LuckCatAtkState : PetAtkState
{
    [Bind(".")] private LuckCatSkill1Act m_LuckCatSkill1Act = null!;

    public override bool CheckState() => !m_EnterState && !m_UsingSkill && m_LuckCatSkill1Act.CanTriggerSkill();

    public override bool TriggerSkill(TriggerSkillType slot) => StartAct(slot);

    public override void EndSkill(TriggerSkillType slot)
    {
        base.EndSkill(slot);
        m_Pet.ChangeToPursueState();
    }

    protected override void OnUpdate() => m_LuckCatSkill1Act.MUpdate();
}
