namespace Grimlet.Game;

/// <summary>The cat trots after the hero and never looks for a monster: it only waits for its charm.</summary>
public sealed class LuckCatPursueState : PetPursueState
{
    public override void StartState()
    {
        m_Pet.PlayAnim(GameConstVal.Run);
        base.StartState();
    }

    public override bool CheckCanEnterOtherState()
    {
        if (!m_Pet.CheckAtkState())
            return TryFlash();

        m_Pet.ChangeToAtkState(null, null, 1f);
        return true;
    }
}
