namespace Grimlet.Game;

/// <summary>Runs up to the target; how near may depend on the skill that is due.</summary>
public abstract class MeleeLockState : PetLockMonsterState
{
    [Bind(".")] private RotatingAtkState m_AtkState = null!;

    protected PetAtkState.TriggerSkillType DueSkill => m_AtkState.GetTriggerType();

    public override void StartState()
    {
        m_Pet.PlayAnim(GameConstVal.Run);
        base.StartState();
    }
}
