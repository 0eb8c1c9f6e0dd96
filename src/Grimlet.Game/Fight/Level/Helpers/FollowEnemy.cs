namespace Grimlet.Game;

/// <summary>The marker under the locked enemy. Without one it is scaled to nothing.</summary>
public sealed class FollowEnemy : Component
{
    private Node? m_TargetTsf;

    public void SetTargetTsf(Node? target)
    {
        m_TargetTsf = target;
        if (target is not null)
            Node.LocalScale = Vector3.Zero;
    }

    protected override void OnLateUpdate()
    {
        Node.LocalScale = m_TargetTsf.OrNull()?.LocalScale ?? Vector3.Zero;
        if (m_TargetTsf.IsAlive())
            Node.Position = m_TargetTsf.Position;
    }
}
