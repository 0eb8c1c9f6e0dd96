namespace Grimlet.Game;

/// <summary>A homing flight to the place where a given monster stood.</summary>
public sealed class PetPatriotRocketFly : PatriotRocketFly
{
    public void SetLockMonster(Monster monster)
    {
        m_LockMonster = monster;
        m_LockPos = monster.Node.Position;
    }

    protected override void GenerateLockMonster()
    {
    }
}
