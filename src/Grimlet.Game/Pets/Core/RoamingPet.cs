/*
 * Routes each check and change of state to one of four state components, which call back through
 * these methods to hand over to one another. InitStates has to come first, as it gives the states
 * the hero and the pet they work on.
 */
namespace Grimlet.Game;

/// <summary>A pet on its own feet or wings, with all four states: flash, pursue, lock and attack.</summary>
public abstract class RoamingPet : BasePet
{
    [Bind(".")] private PetFlashToFollowState m_FlashState = null!;
    [Bind(".")] private PetPursueState m_PursueState = null!;
    [Bind(".")] private PetLockMonsterState m_LockState = null!;
    [Bind(".")] private PetAtkState m_AtkState = null!;

    public PetLockMonsterState GetLockState() => m_LockState;

    public override void ChangeToLockMonsterState() => ChangeState(m_LockState);

    public override void ChangeToPursueState() => ChangeState(m_PursueState);

    public override void ChangeToFlashState() => ChangeState(m_FlashState);

    public override void ChangeToAtkState(Node? monsterTsf, Monster? monster, float monsterRadio)
    {
        // Ending the running state first lets an old act finish with its own target. The new
        // target must be set before the change, because the attack state triggers its skill as it
        // starts.
        EndCurState();
        m_AtkState.SetLockMonster(monsterTsf, monster, monsterRadio);
        ChangeState(m_AtkState);
    }

    /// <summary>
    /// Not a pure query: it searches afresh and replaces the lock state's target.
    /// </summary>
    public override bool CheckLockMonsterState() => m_LockState.CheckState();

    public override bool CheckPursueState() => m_PursueState.CheckState();

    public override bool CheckFlashState() => m_FlashState.CheckState();

    public override bool CheckAtkState() => m_AtkState.CheckState();

    protected override void InitStates(Node playerGo)
    {
        m_FlashState.Init(playerGo, this);
        m_PursueState.Init(playerGo, this);
        m_LockState.Init(playerGo, this);
        m_AtkState.Init(playerGo, this);
    }
}
