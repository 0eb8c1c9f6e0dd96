namespace Grimlet.Game;

/// <summary>Keeps a widget over an object of the scene.</summary>
public sealed class FollowNode : Widget
{
    private Node? m_FollwNode;

    /// <summary>Where it stands or, while it is hidden, would stand.</summary>
    public Vector3 Target => m_FollwNode.IsAlive() ? UiTools.WorldToUiWorld(m_FollwNode.Position) : Node.Position;

    public void SetFloowNode(Node? tsf)
    {
        m_FollwNode = tsf;
        OnLateUpdate();
    }

    protected override void OnLateUpdate() => Node.Position = Target;
}
