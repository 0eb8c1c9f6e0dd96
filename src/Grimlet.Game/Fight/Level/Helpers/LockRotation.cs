namespace Grimlet.Game;

/// <summary>Goes wherever another node goes, without turning with it.</summary>
public sealed class LockRotation : Component
{
    private Node? m_LockTsf;

    public void SetLockTsf(Node? target) => m_LockTsf = target;

    protected override void OnUpdate()
    {
        if (m_LockTsf.IsAlive())
            Node.Position = m_LockTsf.Position;
    }
}
