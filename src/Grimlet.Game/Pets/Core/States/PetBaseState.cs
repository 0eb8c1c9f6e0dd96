namespace Grimlet.Game;

/// <summary>One state of a pet. Every state is stepped each frame, and most act only while they are entered.</summary>
public abstract class PetBaseState : Component
{
    protected float m_CurTime;
    protected bool m_EnterState;
    protected BasePet m_Pet = null!;
    protected Node m_PlayerGo = null!;

    public virtual void Init(Node playerGo, BasePet pet)
    {
        m_PlayerGo = playerGo;
        m_Pet = pet;
    }

    /// <summary>Whether the state may be entered now.</summary>
    public abstract bool CheckState();

    public abstract void StartState();

    public abstract void EndState();

    /// <summary>Picks the next state and changes to it; false when the pet stays as it is.</summary>
    public virtual bool CheckCanEnterOtherState() => false;

    protected bool TryLock() => Change(m_Pet.CheckLockMonsterState(), static pet => pet.ChangeToLockMonsterState());

    protected bool TryFlash() => Change(m_Pet.CheckFlashState(), static pet => pet.ChangeToFlashState());

    protected bool TryPursue() => Change(m_Pet.CheckPursueState(), static pet => pet.ChangeToPursueState());

    private bool Change(bool allowed, Action<BasePet> change)
    {
        if (allowed)
            change(m_Pet);
        return allowed;
    }
}
