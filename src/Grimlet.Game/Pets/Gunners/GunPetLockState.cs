namespace Grimlet.Game;

/// <summary>A gun pet does not walk up to its target: from its second frame on, anything within its lock radius will do.</summary>
public abstract class GunPetLockState : PetLockMonsterState
{
    public override void StartState()
    {
        base.StartState();
        m_LockRadioSqr = LockRadio * LockRadio;
    }
}
