namespace Grimlet.Game;

/// <summary>A caster follows the hero, and stops for a skill only while it is at the hero's side.</summary>
public abstract class CasterPursueState : PetPursueState
{
    [Bind(".")] private CasterAtkState m_AtkState = null!;

    protected override bool ChecksOnlyAtRest => true;

    protected override float? GaitInterval => 0.1f;

    public override bool CheckCanEnterOtherState()
    {
        if (!m_AtkState.CanEnterSkill())
            return TryFlash();

        m_Pet.ChangeToAtkState(null, null, 0f);
        return true;
    }
}
