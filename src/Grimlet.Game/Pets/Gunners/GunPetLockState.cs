namespace Grimlet.Game;

/// <summary>A gun pet does not walk up to its target: from its second frame on, anything within its lock radius will do.</summary>
public abstract class GunPetLockState : PetLockMonsterState
{
    [Bind(".")] private GunPetAct m_Act = null!;

    public override void StartState()
    {
        base.StartState();
        m_LockRadioSqr = LockRadio * LockRadio;
    }

    /// <summary>
    /// Its gun would break off at once from a target that is within the lock radius but beyond its reach. Between two of those the pet
    /// would turn from one to the other for ever, while the hero walks away.
    /// </summary>
    protected override Monster? SearchLockMonster()
    {
        var nearest = base.SearchLockMonster();
        float distance = nearest is null ? 0f : Vector3.Distance(nearest.Node.Position, Node.Position);
        return distance > m_Act.BreakDis && distance <= LockRadio ? SetLockMonster(null) : nearest;
    }
}
