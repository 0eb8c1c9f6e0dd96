namespace Grimlet.Game;

/// <summary>A gun pet does not walk up to its target. It attacks at once whatever its gun reaches, and looks at nothing else.</summary>
public abstract class GunPetLockState : PetLockMonsterState
{
    [Bind(".")] private GunPetAct m_Act = null!;

    protected override (float Stop, float Attack) Gaps => (LockRadioOffset, LockRadio);

    protected override Monster? SearchLockMonster()
    {
        var nearest = base.SearchLockMonster();
        bool inReach = nearest is not null && Vector3.Distance(nearest.Node.Position, Node.Position) <= m_Act.BreakDis;
        return inReach ? nearest : SetLockMonster(null);
    }
}
